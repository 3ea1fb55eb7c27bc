import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { log } from '../../core/utils/log';
import { LoginApiService } from '../api/LoginApiService';
import { enterAccount, keepAccountList } from '../shared/storeLoginData';
import type { LoginAccount } from '../types';

export type WebSignIn = 'signedIn' | 'failed' | 'noReply';

const enter = async (accounts: readonly LoginAccount[]): Promise<boolean> => {
  const [first] = accounts;
  if (!first) return false;
  await keepAccountList(accounts);
  const type = featureManager.IsArdenixApp ? Constants.RECIPIENT : Constants.INITIATOR;
  return currentStore.dispatch(enterAccount(first, type));
};

/** Signs a person in by the identity that a portal's page has confirmed. Without a reply it can be tried again. */
export const loginWithWeb = async (identityToken: string): Promise<WebSignIn> => {
  const isSameSession = authorizationManager.watchSession();
  const reply = await LoginApiService.loginWeb(identityToken);
  // A person who has left the page meanwhile isn't signed in.
  if (!isSameSession()) return 'failed';
  if (!reply) return 'noReply';
  const isAccepted = reply.status === HttpStatusCode.SUCCESS && reply.data?.succeeded === true;
  const isSignedIn = isAccepted && (await enter(reply.data?.result ?? []).catch(() => false));
  if (!isSignedIn) log('web View: Login failed', reply.status);
  return isSignedIn ? 'signedIn' : 'failed';
};
