import { Environment } from '../../core/config/Environment';
import { HostUrl } from '../../core/config/HostUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { InvitationCodeApiService } from '../api/InvitationCodeApiService';
import {
  answerOf,
  type LookUpAnswer,
  lookUpInRegions,
  type ProductionRegion,
  switchEnvironment,
} from '../region/lookUpInRegions';
import {
  setClientContext,
  setVynInfo,
  setVynInvitationCode,
  setVynProdEUInfo,
  setVynProdInfo,
} from '../state/vynReducer';
import type { InvitationCodeInfo } from '../types';

const { Prod, ProdEU } = Environment;

interface Found {
  answer: LookUpAnswer;
  /** What the code says, by the region that knows it. */
  infos: Partial<Record<Environment, InvitationCodeInfo>>;
}

const askRegion = (code: string, region: Environment) =>
  InvitationCodeApiService.validateInvitationcodeForEnv(code, HostUrl.Qarn[region]);

/** Asks the regions in which people live, or the one environment that a developer has chosen. */
const lookUpCode =
  (code: string): AppThunk<Promise<Found>> =>
  async (dispatch) => {
    const infos: Found['infos'] = {};
    const ask = async (region: Environment) => {
      const reply = await askRegion(code, region);
      infos[region] = dataOf(reply);
      return reply;
    };
    const stored = ((await keyValueStorage.get(StorageKeys.CURRENT_ENVIRONMENT)) ?? Prod) as Environment;
    if (stored === Prod || stored === ProdEU) return { answer: await dispatch(lookUpInRegions(ask)), infos };
    const reply = await InvitationCodeApiService.validateInvitationCode(code);
    return { answer: answerOf(reply), infos: { [stored]: dataOf(reply) } };
  };

/** From here on the code means this. */
const takeInfo =
  (info: InvitationCodeInfo): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await keyValueStorage.set(StorageKeys.INVITATION_CODE_INFO, JSON.stringify(info));
    dispatch(setVynInfo(info));
  };

/** Looks an invitation code up and remembers what it says when there is one. */
export const enterInvitationCode =
  (code: string): AppThunk<Promise<LookUpAnswer>> =>
  async (dispatch) => {
    const { answer, infos } = await dispatch(lookUpCode(code));
    if (answer !== 'found' && answer !== 'needsRegion') return answer;
    const [info = {}] = Object.values(infos).filter(Boolean);
    await keyValueStorage.set(StorageKeys.INVITATION_CODE, code);
    await dispatch(takeInfo(info));
    dispatch(setVynInvitationCode(code));
    dispatch(setClientContext({}));
    // The choice of a region follows, and takes its own.
    dispatch(setVynProdInfo(infos[Prod] ?? {}));
    dispatch(setVynProdEUInfo(infos[ProdEU] ?? {}));
    return answer;
  };

/** The code means what the chosen region says. One that was silent before is asked once more. */
export const enterInvitationCodeIn =
  (region: ProductionRegion): AppThunk<Promise<LookUpAnswer>> =>
  async (dispatch, getState) => {
    const { invitationCode, prodInfo, prodEUInfo } = getState().vynReducer;
    let info = region === ProdEU ? prodEUInfo : prodInfo;
    if (!info.portalId) {
      const reply = await askRegion(invitationCode, region);
      const answer = answerOf(reply);
      if (answer !== 'found') return answer;
      info = dataOf(reply) ?? {};
    }
    await dispatch(switchEnvironment(region));
    await dispatch(takeInfo(info));
    return 'found';
  };
