import type { Page } from '@playwright/test';

import { byId } from '../fixtures';

/** A traveller's entry. */
export const invitation = (phone: Page) => {
  const code = byId(phone, 'inpInvitationCode');
  const next = byId(phone, 'btnInvitationCodeNext');
  return {
    code,
    next,
    codeError: byId(phone, 'txtInvitationCode'),
    /** The first start, up to the page of the organisation. */
    open: async (text: string): Promise<void> => {
      await phone.goto('/');
      await byId(phone, 'btnAllowAccess').click();
      await code.fill(text);
      await next.click();
    },
  };
};

interface NewPerson {
  username: string;
  password: string;
}

/** The screens from "What is your name?" to the end. */
export const registration = (phone: Page) => {
  const shown = (name: string) => byId(phone, name).filter({ visible: true });
  const username = byId(phone, 'inpUsername');
  const password = byId(phone, 'inpPassword');
  const confirmation = byId(phone, 'inpConfirmPassword');
  const accountNext = byId(phone, 'btnUsernamePasswordNext');
  return {
    start: byId(phone, 'txtRegister'),
    firstName: byId(phone, 'inpFirstName'),
    lastName: byId(phone, 'inpLastName'),
    agreement: phone.getByRole('checkbox'),
    namesNext: byId(phone, 'btnLogin'),
    back: shown('btnBackButton'),

    username,
    usernameError: byId(phone, 'txtUsername'),
    password,
    confirmation,
    rule: (id: string) => byId(phone, `txtPassword${id}`),
    accountNext,
    chooseAccount: async (person: NewPerson): Promise<void> => {
      await username.fill(person.username);
      await password.fill(person.password);
      await confirmation.fill(person.password);
      await accountNext.click();
    },

    email: byId(phone, 'inpEmailAddressVerify'),
    requestCode: byId(phone, 'btnRequestRegistrationCode'),
    dialogTitle: byId(phone, 'txtPopupTitle'),
    dialogText: byId(phone, 'txtPopupDescription'),
    ok: byId(phone, 'btnOK'),
    cancel: byId(phone, 'btnCancel'),

    success: byId(phone, 'txtRegisterSuccess'),
    goOn: byId(phone, 'btnGoToDashboard'),
  };
};
