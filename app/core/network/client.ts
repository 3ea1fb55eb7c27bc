import { globalBaseUrls } from '../config/HostUrl';
import { navigationRef } from '../navigation/dispatchNavigation';
import { screenNames } from '../navigation/screenNames';
import { screenTracking } from '../navigation/screenTracking';
import { ports } from '../ports';
import { session } from '../session/session';
import { currentStore } from '../store/currentStore';
import { untilState } from '../store/untilState';
import { attempt } from '../utils/attempt';
import { Time } from '../utils/dayjs';
import { sleep } from '../utils/withTimeout';
import { authorizationManager } from './authorizationManager';
import { HttpClient, longestAnswerMs } from './HttpClient';
import type { HttpClientOptions } from './HttpClient.types';
import { sessionManager } from './sessionManager';

const isCallingForHelp = (): boolean => {
  const { sosReducer: sos } = currentStore.getState();
  const isChoosingCountry = screenTracking.currentScreen === screenNames.SOSCountryCode;
  const isBeginning = sos.isSOSTouched || sos.isSOSOpening;
  return isBeginning || sos.isSOSModalVisible || sos.isVizeZiduvModalVisible || isChoosingCountry;
};

const pauseMs = 500;

/** Nobody is led away from the emergency numbers: the sign-in waits until they have closed them. */
const signOut = async (): Promise<void> => {
  while (isCallingForHelp()) await sleep(pauseMs);
  await attempt('SESSION: sign-out', () => currentStore.dispatch(ports.logout({ hasExpired: true })));
  ports.setSessionExpiration();
  await ports.checkForExpireSession();
};

let running: Promise<void> | undefined;

/** The person has been refused, and is about to be signed out. */
export const isSessionOver = (): boolean => running !== undefined;

/**
 * Signs the person out whom the service has refused. All requests refused meanwhile wait for the one sign-out. Without
 * a screen nobody would hear of it: the next start finds out itself, and says so.
 */
export const endSession = async (): Promise<void> => {
  if (session.current.who !== 'nobody' && navigationRef.isReady())
    running ??= signOut().finally(() => {
      running = undefined;
    });
  if (!isCallingForHelp()) await running;
};

/** A client of the mobile notification service, or of one that takes the same token. A 401 signs the person out. */
export const client = (baseUrl?: string, options?: HttpClientOptions): HttpClient =>
  new HttpClient(baseUrl || globalBaseUrls.currentEnvironment, { onUnauthorized: endSession, ...options });

const reportUnauthorized = (): void => sessionManager.setMaybeTimedOut(true);

let renewal: { refused?: string; begunAt: number; done: Promise<unknown> } | undefined;

/**
 * The token of risk intelligence has an end of its own, and only the account brings another one. Should the service refuse
 * that, too, nobody asks for a third one at once.
 */
const renewRiskToken = async (): Promise<void> => {
  const refused = authorizationManager.rivoToken;
  if (!renewal || Math.abs(Date.now() - renewal.begunAt) > Time.minute)
    renewal = { refused, begunAt: Date.now(), done: currentStore.dispatch(ports.getProfileRI()) };
  if (renewal.refused !== refused) return;
  // With the account come many other things, which send the new token themselves.
  const hasCome = untilState(() => authorizationManager.rivoToken !== refused, longestAnswerMs);
  await Promise.race([renewal.done, hasCome]);
};

/** The same, for services whose 401 needn't be the end: the session manager has it checked. */
export const mobileServiceClientNoLogout = (baseUrl?: string, options?: HttpClientOptions): HttpClient =>
  new HttpClient(baseUrl || globalBaseUrls.currentEnvironment, {
    onUnauthorized: () => {
      reportUnauthorized();
      return options?.tokenType === 'rivoToken' ? renewRiskToken() : undefined;
    },
    ...options,
  });

/** A client of the self-service portal, which knows the person by the sign-in on its page. */
export const selfPortalClient = (baseUrl?: string, options?: HttpClientOptions): HttpClient =>
  mobileServiceClientNoLogout(baseUrl || globalBaseUrls.currentSelfPortalEnvironment, {
    ...options,
    tokenType: 'jwtToken',
  });
