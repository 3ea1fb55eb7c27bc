import { globalBaseUrls } from '../../core/config/globalBaseUrls';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { RequestHeader } from '../../core/config/RequestHeader';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client } from '../../core/network/client';
import { joinPath } from '../../core/network/joinPath';

/** The incident service wants the identity of the person beside the access token. */
const timerClient = () => {
  const identity = authorizationManager.jwtToken;
  if (!identity) throw new Error('Nobody has signed in at the console');
  return client(globalBaseUrls.currentIncidentEnvironment, {
    headers: { [RequestHeader.IDENTITY_TOKEN]: identity },
  });
};

export const VizeZiduvApiService = {
  /** Tells the service where the person is now, for the alert that the timer may raise. */
  updateTimer: async (eventTimerId: string, update: Record<string, unknown>): Promise<void> => {
    await timerClient().patch(joinPath(RelativePathUrl.updateTimer, eventTimerId), update);
  },
};
