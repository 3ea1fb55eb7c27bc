/*
 * Exchanges the identity token of a portal's page for accounts and signs in with the first of
 * them, without a choice. `loginWithWeb` judges the reply and `enter` does the storing; whatever
 * goes wrong on the way ends as false.
 */
import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { log } from '../../core/utils/log';
import { secureStorage } from '../../platform/secureStorage';
import { LoginApiService } from '../api/LoginApiService';
import { describeSignIn } from '../session/restoreSessionInfo';
import { keepUserType } from '../shared/keepUserType';
import { loginUser } from '../shared/loginReducer';
import { storeLoginData } from '../shared/storeLoginData';
import type { LoginAccount } from '../types';

const enter = async (accounts: readonly LoginAccount[]): Promise<boolean> => {
  const [first] = accounts;
  if (!first) return false;
  await secureStorage.set(Constants.ACCOUNT_LIST, JSON.stringify(accounts));
  // The login data has to be stored before the store says that somebody is signed in; when storing
  // fails, the login state stays untouched.
  if (!(await storeLoginData(first))) return false;
  currentStore.dispatch(loginUser(true));
  const type = featureManager.IsArdenixApp ? Constants.RECIPIENT : Constants.INITIATOR;
  await currentStore.dispatch(keepUserType(type));
  return true;
};

/** Signs a person in by the identity that a portal's page has confirmed. Answers whether it worked. */
export const loginWithWeb = async (identityToken: string): Promise<boolean> => {
  try {
    const reply = await LoginApiService.loginWeb(describeSignIn.byIdentity(identityToken));
    // A missing reply makes the comparison false, so it is logged below with an undefined status.
    const isAccepted = reply?.status === HttpStatusCode.SUCCESS && reply.data?.succeeded === true;
    // The `await` keeps a rejection of `enter` inside this `try`; a bare `return` would pass it on
    // to the caller.
    if (isAccepted) return await enter(reply.data?.result ?? []);
    log('web View: Login failed', reply?.status);
  } catch {
    log('web View: Login failed');
  }
  return false;
};
