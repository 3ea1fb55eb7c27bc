import { Constants } from '../../core/config/Constants';
import { Environment } from '../../core/config/Environment';
import { globalBaseUrls, HostUrl } from '../../core/config/HostUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { NamespaceApiService } from '../api/NamespaceApiService';
import { faultOf } from '../api/problemOf';
import { forgetRequestedCode } from '../code/requestedCode';
import {
  answerOf,
  type LookUpAnswer,
  lookUpInRegions,
  type ProductionRegion,
  switchEnvironment,
} from '../region/lookUpInRegions';
import { setBranding, userSetWorkSpace } from '../shared/loginReducer';

const upgradeToTls = (): void => {
  const upgraded = Object.entries(globalBaseUrls).map(([name, value]) => [
    name,
    typeof value === 'string' ? value.replace('http://', 'https://') : value,
  ]);
  Object.assign(globalBaseUrls, Object.fromEntries(upgraded));
};

/** A stack may or may not speak TLS: its first answer tells for all of its services. */
const askStack = async (workspace: string) => {
  const reply = await NamespaceApiService.getNamespaceHTTPS(workspace);
  if (faultOf(reply) === 'noReply') return NamespaceApiService.getNamespace(workspace);
  upgradeToTls();
  return reply;
};

const askRegion = (workspace: string) => (region: ProductionRegion) =>
  NamespaceApiService.getNamespaceForEnv(workspace, HostUrl.Namespace[region]);

/** Asks the namespace service for a workspace. */
const lookUpWorkspace =
  (workspace: string): AppThunk<Promise<LookUpAnswer>> =>
  async (dispatch) => {
    const environment = (await keyValueStorage.get(StorageKeys.CURRENT_ENVIRONMENT)) ?? Environment.Prod;
    if (environment === Environment.Prod || environment === Environment.ProdEU)
      return dispatch(lookUpInRegions(askRegion(workspace)));
    const ask = environment === Environment.Stack ? askStack : NamespaceApiService.getNamespace;
    return answerOf(await ask(workspace));
  };

const qarn = 'qarn';

/** Puts the logo of the workspace's brand on the sign-in screens. */
const readBranding =
  (workspace: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await NamespaceApiService.getBranding(workspace);
    const brand = dataOf(reply) === qarn ? qarn : Constants.HALVERN;
    if (reply.fate === 'taken') await keyValueStorage.set(StorageKeys.CURRENTBRAND, brand);
    dispatch(setBranding(brand));
  };

/** Looks a workspace up and remembers it when there is one. */
export const enterWorkspace =
  (workspace: string): AppThunk<Promise<LookUpAnswer>> =>
  async (dispatch) => {
    // The name of the communities' own workspace.
    if (workspace === Constants.IDENTITY.WORKSPACE) return 'unknown';
    await forgetRequestedCode();
    const answer = await dispatch(lookUpWorkspace(workspace));
    if (answer === 'found') await dispatch(readBranding(workspace));
    if (answer === 'found' || answer === 'needsRegion') {
      await keyValueStorage.set(StorageKeys.CURRENTWORKSPACE, workspace);
      dispatch(userSetWorkSpace(workspace));
    }
    return answer;
  };

/** The chosen region may have been silent before: now it has to say that it knows the workspace. */
export const enterWorkspaceIn =
  (region: ProductionRegion): AppThunk<Promise<LookUpAnswer>> =>
  async (dispatch, getState) => {
    const workspace = getState().loginReducer.workSpaceName ?? '';
    const answer = answerOf(await askRegion(workspace)(region));
    if (answer !== 'found') return answer;
    await dispatch(switchEnvironment(region));
    await dispatch(readBranding(workspace));
    return answer;
  };
