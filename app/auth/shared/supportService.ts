import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { client } from '../../core/network/client';
import { currentStore } from '../../core/store/currentStore';
import type { AppThunk } from '../../core/store/types';
import { setSupportNumber } from '../state/vynReducer';

const OrganisationApiService = {
  /** What a division keeps for its travellers under that key. */
  getDivisionMetadataForKey: (divisionUuid: string, key: string) =>
    client().get<string>(RelativePathUrl.DivisionMetadata, { divisionUuid, key }),
};

/** What the division has told, or the empty text. A refusal's words are no telephone number. */
const readMetadata = async (division: string, key: string, mockValue: string): Promise<string> => {
  const { useMockData, isMockedDataHidden } = currentStore.getState().featuresReducer;
  if (useMockData) return isMockedDataHidden ? '' : mockValue;
  const reply = await OrganisationApiService.getDivisionMetadataForKey(division, key);
  return (reply?.status === HttpStatusCode.SUCCESS && reply.data) || '';
};

/** The number of the assistance line that a division pays for its travellers. */
export const getSupportPhoneNumber = (division: string): Promise<string> =>
  readMetadata(division, Constants.ONE_CALL_KEY, '5555550100');

/** Where a division's travellers learn how to stay safe. */
export const getVynTrainingLink = (division: string): Promise<string> =>
  readMetadata(division, Constants.VYN_TRAINING_LINK_KEY, 'https://training.farovia.example/mock');

/** The home screen asks each time it is shown: a number that is known stays on offer while the service is silent. */
export const loadSupportNumber = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { info, supportNumber } = getState().vynReducer;
  if (info.division)
    dispatch(setSupportNumber((await getSupportPhoneNumber(info.division)) || supportNumber));
};
