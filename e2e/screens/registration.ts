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
