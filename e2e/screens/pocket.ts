import type { CDPSession, Page } from '@playwright/test';

import type { BackEnd } from '../fixtures';

/** A phone that people put away and take up again, on another day or elsewhere. To be called before the application starts. */
export const pocket = async (phone: Page, backEnd: BackEnd) => {
  let session: CDPSession | undefined;
  let ahead = 0;
  const move = async (ms: number): Promise<void> => {
    ahead += ms;
    await backEnd.pass(ms);
    await phone.clock.setSystemTime(Date.now() + ahead);
  };
  const setZone = async (timezoneId: string): Promise<void> => {
    // A zone ends with the session that has set it.
    await session?.detach();
    session = await phone.context().newCDPSession(phone);
    await session.send('Emulation.setTimezoneOverride', { timezoneId });
  };
  await phone.clock.install();
  return {
    move,
    setZone,
    /** The clocks of phone and services go on, and no timer of the application runs. */
    putAway: async (ms: number, meanwhile: () => Promise<unknown> = async () => undefined): Promise<void> => {
      await phone.evaluate(() => window.phone.setAppState('background'));
      await meanwhile();
      await move(ms);
      await phone.evaluate(() => window.phone.setAppState('active'));
    },
  };
};
