import { endConsole } from '../../auth/shared/endConsole';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { currentStore } from '../../core/store/currentStore';
import { untilState } from '../../core/store/untilState';
import { Time } from '../../core/utils/dayjs';
import { getProfileRI } from '../shared/getProfileRI';

let renewal: { refused?: string; begunAt: number; done: Promise<unknown> } | undefined;

/**
 * The token of risk intelligence has an end of its own, and only the account brings another one. Should the service refuse
 * that, too, nobody asks for a third one at once.
 */
export const renewRiskToken = async (): Promise<void> => {
  const refused = authorizationManager.rivoToken;
  if (!renewal || Math.abs(Date.now() - renewal.begunAt) > Time.minute)
    renewal = { refused, begunAt: Date.now(), done: currentStore.dispatch(getProfileRI()) };
  // The token that this renewal has brought is refused, too.
  if (renewal.refused !== refused) return;
  // With the account come many other things, which send the new token themselves.
  const hasCome = untilState(() => authorizationManager.rivoToken !== refused, longestAnswerMs);
  await Promise.race([renewal.done, hasCome]);
  if (authorizationManager.jwtToken || authorizationManager.rivoToken !== refused) return;
  const { dispatch, getState } = currentStore;
  // Whoever reports their location counts on being seen. They are told first: the phone may end this run at any moment.
  if (getState().settingsReducer.isLocationReporting) await dispatch(endConsole());
  // Without an identity there never is a new one: from now on the person calls for help without risk intelligence.
  await authorizationManager.removeToken(StorageKeys.RIVO_TOKEN);
};
