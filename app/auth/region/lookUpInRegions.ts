import { Environment } from '../../core/config/Environment';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { setEnvironmentAddress } from '../../core/config/setEnvironmentUrls';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { Reply } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { faultOf } from '../api/problemOf';
import { selectUserEnvironment } from '../shared/loginReducer';

/** From here on every request goes to that environment, also after a restart. */
export const switchEnvironment =
  (environment: Environment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await keyValueStorage.set(StorageKeys.CURRENT_ENVIRONMENT, environment);
    await setEnvironmentAddress(environment);
    dispatch(selectUserEnvironment(environment));
  };

/**
 * What came of asking for a name that a person has typed. "failed": the service didn't say whether it knows it.
 * "needsRegion": both regions may know it, and the person says in which one they are at home.
 */
export type LookUpAnswer = 'found' | 'needsRegion' | 'unknown' | 'failed' | 'noReply';

/** Only one success says that the service knows the name. */
export const answerOf = (reply: Reply): LookUpAnswer => {
  if (reply.fate === 'taken') return reply.status === HttpStatusCode.SUCCESS ? 'found' : 'unknown';
  if (reply.fate === 'refused')
    return reply.reason === 'notThere' || reply.reason === 'other' ? 'unknown' : 'failed';
  return faultOf(reply);
};

export type ProductionRegion = typeof Environment.Prod | typeof Environment.ProdEU;

/** Asks both production regions, one after the other. The only one that knows the name becomes the one in force. */
export const lookUpInRegions =
  (ask: (region: ProductionRegion) => Promise<Reply>): AppThunk<Promise<LookUpAnswer>> =>
  async (dispatch) => {
    const inProd = answerOf(await ask(Environment.Prod));
    const inProdEU = answerOf(await ask(Environment.ProdEU));
    if (inProd !== 'found' && inProdEU !== 'found') return inProd === inProdEU ? inProd : 'failed';
    // A region that hasn't answered may be the person's own: its alerts would be missed in the other one.
    if (inProd !== 'unknown' && inProdEU !== 'unknown') return 'needsRegion';
    await dispatch(switchEnvironment(inProd === 'found' ? Environment.Prod : Environment.ProdEU));
    return 'found';
  };
