import { Constants } from '../../core/config/Constants';
import { Environment } from '../../core/config/Environment';
import { globalBaseUrls, HostUrl } from '../../core/config/HostUrl';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { ApiResult } from '../../core/network/HttpClient.types';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { NamespaceApiService } from '../api/NamespaceApiService';
import { setBranding, userSetWorkSpace } from '../shared/loginReducer';
import { sessionExpiration } from '../shared/sessionExpiration';
import { switchEnvironment } from '../shared/switchEnvironment';

export type WorkspaceAnswer = 'found' | 'inBothRegions' | 'unknown' | 'noReply';

const isKnown = (reply?: ApiResult): boolean => reply?.status === HttpStatusCode.SUCCESS;

const answerOf = (reply?: ApiResult): WorkspaceAnswer => {
  if (!reply) return 'noReply';
  return isKnown(reply) ? 'found' : 'unknown';
};

/** The region that knows the workspace becomes the one in force; with two of them the person chooses. */
const lookUpInRegions =
  (workspace: string): AppThunk<Promise<WorkspaceAnswer>> =>
  async (dispatch) => {
    const { Prod, ProdEU } = Environment;
    const inProd = await NamespaceApiService.getNamespaceForEnv(workspace, HostUrl.Namespace[Prod]);
    const inProdEU = await NamespaceApiService.getNamespaceForEnv(workspace, HostUrl.Namespace[ProdEU]);
    if (isKnown(inProd) && isKnown(inProdEU)) return 'inBothRegions';
    if (isKnown(inProd)) await dispatch(switchEnvironment(Prod));
    else if (isKnown(inProdEU)) await dispatch(switchEnvironment(ProdEU));
    else return answerOf(inProd ?? inProdEU);
    return 'found';
  };

const upgradeToTls = (): void => {
  const upgraded = Object.entries(globalBaseUrls).map(([name, value]) => [
    name,
    typeof value === 'string' ? value.replace('http://', 'https://') : value,
  ]);
  Object.assign(globalBaseUrls, Object.fromEntries(upgraded));
};

/** A stack may or may not speak TLS: its first answer tells for all of its services. */
const lookUpOnStack = async (workspace: string): Promise<WorkspaceAnswer> => {
  const reply = await NamespaceApiService.getNamespaceHTTPS(workspace);
  if (!reply) return answerOf(await NamespaceApiService.getNamespace(workspace));
  upgradeToTls();
  return answerOf(reply);
};

/** Asks the namespace service for a workspace. */
const lookUpWorkspace =
  (workspace: string): AppThunk<Promise<WorkspaceAnswer>> =>
  async (dispatch) => {
    const environment = (await keyValueStorage.get(Constants.CURRENT_ENVIRONMENT)) ?? Environment.Prod;
    const isProduction = environment === Environment.Prod || environment === Environment.ProdEU;
    if (isProduction) return dispatch(lookUpInRegions(workspace));
    return environment === Environment.Stack
      ? lookUpOnStack(workspace)
      : answerOf(await NamespaceApiService.getNamespace(workspace));
  };

const qarn = 'qarn';

/** Puts the logo of the workspace's brand on the sign-in screens. */
const readBranding =
  (workspace: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await NamespaceApiService.getBranding(workspace);
    const isAnswered = reply?.status === HttpStatusCode.SUCCESS;
    const brand = isAnswered && reply.data?.brand === qarn ? qarn : Constants.HALVERN;
    if (isAnswered) await keyValueStorage.set(Constants.CURRENTBRAND, brand);
    dispatch(setBranding(brand));
  };

/** Looks a workspace up and remembers it when there is one. */
export const enterWorkspace =
  (workspace: string): AppThunk<Promise<WorkspaceAnswer>> =>
  async (dispatch) => {
    // The name of the communities' own workspace.
    if (workspace === Constants.IDENTITY.WORKSPACE) return 'unknown';
    const answer = await dispatch(lookUpWorkspace(workspace));
    if (answer === 'found' || answer === 'inBothRegions') {
      await dispatch(readBranding(workspace));
      await keyValueStorage.set(Constants.CURRENTWORKSPACE, workspace);
      dispatch(userSetWorkSpace(workspace));
    }
    // Nobody is signed in here, so a refused look-up has ended no session.
    sessionExpiration.setSessionExpiration(false);
    return answer;
  };
