/*
 * Walks a traveller through the first start, either with an invitation code or by registering
 * names, a user name, a password and an email address. Both functions bind locators and steps to
 * one page, and a locator looks nothing up until it is used, so they can be called before the
 * application has loaded. The steps end with a click and don't wait for the screen that follows;
 * the test checks that.
 */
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
      // Needs a phone that still shows this page: without the button the click waits until it
      // times out.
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
  // Leaves out matches that can't be seen, since a strict locator fails when two screens both hold
  // the button.
  const shown = (name: string) => byId(phone, name).filter({ visible: true });
  const username = byId(phone, 'inpUsername');
  const password = byId(phone, 'inpPassword');
  const confirmation = byId(phone, 'inpConfirmPassword');
  const accountNext = byId(phone, 'btnUsernamePasswordNext');
  const start = byId(phone, 'txtRegister');
  const firstName = byId(phone, 'inpFirstName');
  const lastName = byId(phone, 'inpLastName');
  const namesNext = byId(phone, 'btnLogin');
  return {
    start,
    firstName,
    lastName,
    agreement: phone.getByRole('checkbox'),
    namesNext,
    /** The first start, up to the choice of a user name. */
    open: async (first: string, last: string): Promise<void> => {
      await phone.goto('/');
      await byId(phone, 'btnAllowAccess').click();
      await start.click();
      // Sends a key event for each character, where fill sets the whole value at once.
      await firstName.pressSequentially(first);
      await lastName.fill(last);
      await namesNext.click();
    },
    back: shown('btnBackButton'),

    username,
    usernameError: byId(phone, 'txtUsername'),
    password,
    confirmation,
    rule: (id: string) => byId(phone, `txtPassword${id}`),
    accountNext,
    // Puts the same password into both fields, so a mismatch has to be typed through
    // `confirmation` itself.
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
