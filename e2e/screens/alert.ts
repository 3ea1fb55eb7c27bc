import type { Page } from '@playwright/test';

import { byId } from '../fixtures';

/** An open alert, and the dialogs that take the answer to it. */
export const alertScreen = (phone: Page) => {
  const replyButton = byId(phone, 'btnReplyButton');
  const option = (place: number) => byId(phone, `grpAlertResponse${place}`);
  return {
    title: byId(phone, 'HeaderTitleWithSubtitle'),
    sentOn: byId(phone, 'HeaderSubtitle'),
    message: byId(phone, 'txtDescription'),
    senderName: byId(phone, 'txtSenderName'),
    back: byId(phone, 'btnAlertDetailBack'),
    replyButton,
    replyRequired: byId(phone, 'txtReplyRequired'),
    replySubmitted: byId(phone, 'btnReplySubmitted'),
    replyDialog: byId(phone, 'conAlertResponseModal'),
    pickReply: async (place: number): Promise<void> => {
      await replyButton.click();
      await option(place).click();
    },
    choice: (place: number) => byId(phone, `grpMultipleChoiceResponse${place}`),
    freeText: byId(phone, 'inpFreeFormText'),
    phoneDialog: byId(phone, 'conPhoneNumberModal'),
    phoneQuestion: byId(phone, 'txtPhoneNumberModalText'),
    phoneNumber: byId(phone, 'inpDetailsPhoneNumber'),
    countryCode: byId(phone, 'btnDetailsCountryCode'),
    dialCode: byId(phone, 'txtDetailsDialCode'),
    next: byId(phone, 'btnNextResponse'),
    submit: byId(phone, 'btnSubmitResponse'),
    cancel: byId(phone, 'btnResponseCancel'),
    confirmTitle: byId(phone, 'txtPopupTitle'),
    confirmLine: byId(phone, 'txtPopupDescription'),
    confirmedReply: byId(phone, 'txtPopupDescription2'),
    confirm: byId(phone, 'btnConfirm'),
    giveUp: byId(phone, 'btnBack'),
    /** The dialog about an answer that was not sent. */
    unsent: byId(phone, 'txtPopupDescription2'),
    sendAgain: byId(phone, 'btnSendAgain'),
    closeUnsent: byId(phone, 'btnOK'),
    attachment: (place: number) => byId(phone, `conAlertAttachmentItem${place || ''}`),
    problemTitle: byId(phone, 'txtPopupTitle'),
    closeProblem: byId(phone, 'btnOk'),
    conferenceDialog: byId(phone, 'conConferenceModal'),
    joinFromDialog: byId(phone, 'btnConferenceModalJoin'),
    conferenceCard: byId(phone, 'conConferenceCard'),
    joinFromCard: byId(phone, 'btnConferenceCardJoin'),
  };
};

/** The countries of a phone answer. */
export const countryPicker = (phone: Page) => ({
  search: byId(phone, 'inpCountryCodeSearchBar'),
  country: (code: string) => byId(phone, `btn${code}`),
  nothingFound: byId(phone, 'NoResultsTitle'),
  done: byId(phone, 'btnDoneButton'),
});
