import type { Page } from '@playwright/test';

import { byId } from '../fixtures';

/** The screens from the first start to the home tab. */
export const signIn = (phone: Page) => {
  const id = (name: string) => byId(phone, name);
  /** For what several screens have: a covered one stays for a moment, out of sight. */
  const shown = (name: string) => id(name).filter({ visible: true });
  const next = shown('btnNextButton');
  const ok = id('btnOK');
  const requestCode = id('btnRequestCode');
  const code = id('inpEnterVerificationCode');
  const workspace = id('inpWorkspace');
  return {
    logo: shown('imgLogo'),
    back: shown('btnBackButton'),
    dialogTitle: id('txtPopupTitle'),
    dialogText: id('txtPopupDescription'),
    ok,
    /** The button of both onboarding pages. */
    allowAccess: id('btnAllowAccess'),
    locationTitle: id('txtLocationWelcomeHeader'),

    workspace,
    workspaceError: id('txtWorkspace'),
    workspaceNext: id('btnWorkspaceNext'),

    regionEU: id('btnProdEU'),
    regionNext: next,

    number: id('inpMobileNumberVerify'),
    numberError: id('txtMobileNumberVerify'),
    email: id('inpEmailAddressVerify'),
    openCountries: id('btnCountryCodeScreen'),
    dialCode: id('txtDialCodeText'),
    requestCode,

    countrySearch: id('inpCountryCodeSearchBar'),
    country: (isoCode: string) => id(`btn${isoCode}`),
    saveCountry: id('btnDoneButton'),

    code,
    codeError: id('txtEnterVerificationCode'),
    codeNext: next,

    account: (place: number) => id(`btnAccount${place}`),
    accountNext: id('btnSelectAccount'),

    /** The first start, up to the entry of an organisation's people. */
    open: async (): Promise<void> => {
      await phone.goto('/');
      await id('btnAllowAccess').click();
      await workspace.waitFor();
    },
    enterWorkspace: async (name: string): Promise<void> => {
      await workspace.fill(name);
      await id('btnWorkspaceNext').click();
    },
    /** Has the code sent and goes on to where it is typed. */
    sendCode: async (): Promise<void> => {
      await requestCode.click();
      await ok.click();
      await code.waitFor();
    },
    enterCode: async (text = '123456'): Promise<void> => {
      await code.fill(text);
      await next.click();
    },
  };
};
