import { restoreForBackground } from '../../core/managers/restoreForBackground';
import { restoreSettings } from '../../core/settings/restoreSettings';
import { currentStore } from '../../core/store/currentStore';
import { log } from '../../core/utils/log';
import { withTimeout } from '../../core/utils/withTimeout';
import type { PushMessage } from '../../platform/pushMessaging.types';
import { onMessage } from './onMessage';

/** The phone gives a background run half a minute. */
const longestMs = 25_000;

const logFailure =
  (step: string) =>
  (error: unknown): void =>
    log('BACKGROUND MESSAGE', step, String(error));

/** What the person has chosen decides what is shown; without it the alert still arrives. */
const prepare = async (): Promise<void> => {
  await restoreForBackground().catch(logFailure('no session'));
  await currentStore.dispatch(restoreSettings()).catch(logFailure('no settings'));
};

/** Handles a message with no screen in front. Ends when everything is done: the phone may stop us then. */
export const handleBackgroundMessage = async (message: PushMessage): Promise<void> => {
  await prepare();
  await withTimeout(onMessage(message), longestMs).catch(logFailure('not finished'));
};
