import type { Page } from '@playwright/test';

import { byId } from '../fixtures';

/** Reports of incidents, from their form to their history. */
export const incidents = (phone: Page) => ({
  open: byId(phone, 'btnMapCardSentrel'),
  place: byId(phone, 'txtSentrelAddress'),
  // the form
  name: byId(phone, 'inpSentrelIncidentTitle'),
  details: byId(phone, 'inpSentrelIncidentDetails'),
  addPhoto: byId(phone, 'conSentrelAddPhoto'),
  photoCount: byId(phone, 'txtSentrelPhotosCounter'),
  /** The button that adds one stands at 0 while there is room. */
  deletePhoto: (position: number) => byId(phone, `btnSentrelDeletePhoto${position}`),
  leaveForm: byId(phone, 'btnSentrelNewIncidentBack'),
  keepWriting: byId(phone, 'btnCANCEL'),
  /** For a moment the screen below still has its own. */
  next: byId(phone, 'btnNEXT').filter({ visible: true }),
  discard: byId(phone, 'btnDISCARD'),
  /** The system's picker covers the application meanwhile. */
  pickPhotos: async (pictures: { name: string; mimeType: string; buffer: Buffer }[]): Promise<void> => {
    await byId(phone, 'conSentrelAddPhoto').click();
    const chooser = phone.waitForEvent('filechooser');
    await byId(phone, 'btnFromLibrary').click();
    const picker = await chooser;
    await phone.evaluate(() => window.phone.setAppState('background'));
    await picker.setFiles(pictures);
    await phone.evaluate(() => window.phone.setAppState('active'));
  },
  openCamera: async (): Promise<void> => {
    await byId(phone, 'conSentrelAddPhoto').click();
    const chooser = phone.waitForEvent('filechooser');
    await byId(phone, 'btnFromCamera').click();
    await chooser;
  },
  // the confirmation
  backToForm: byId(phone, 'btnSentrelConfirmationBack'),
  send: byId(phone, 'btnSEND'),
  /** What the dialog says hasn't arrived. */
  notSent: byId(phone, 'txtPopupDescription2'),
  sendAgain: byId(phone, 'btnSendAgain'),
  success: byId(phone, 'conSentrelSuccessMessage'),
  done: byId(phone, 'btnDONE'),
  // the history
  openHistory: byId(phone, 'btnSentrelHistory'),
  rows: phone.locator('[data-testid*=":id/conSentrelIncidentItem"]'),
  row: (position: number) => byId(phone, `conSentrelIncidentItem${position}`),
  search: byId(phone, 'inpSentrelSearchBar'),
  noHistory: byId(phone, 'txtIncidentHistoryTitle'),
  loadAgain: byId(phone, 'btnLoadAgain'),
  leaveHistory: byId(phone, 'btnSentrelHistoryBack'),
  // one of them
  title: byId(phone, 'txtSentrelIncidentTitle'),
  photo: (position: number) => byId(phone, `imgSentrelPhoto${position}`),
  backToHistory: byId(phone, 'btnSentrelIncidentDetailBack'),
});
