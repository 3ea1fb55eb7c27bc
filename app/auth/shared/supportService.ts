import { Constants } from '../../core/config/Constants';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { readKnown } from '../../core/known/known';
import { learn } from '../../core/known/learn';
import { client } from '../../core/network/client';
import { dataOf } from '../../core/network/judgeReply';
import { currentStore } from '../../core/store/currentStore';
import type { AppThunk, RootState } from '../../core/store/types';
import { type Read, text } from '../../core/utils/readers';
import { toDialable } from '../../core/utils/toDialable';
import { setSupportNumber } from '../state/vynReducer';

/** A division without a value answers with nothing. */
const orEmpty =
  (read: Read<string>): Read<string> =>
  (body) =>
    body === undefined || body === null || body === '' ? '' : read(body);

/** Whatever else a service may say, people can't call it, nor open it. "Error 500" is no number. */
const phoneNumber: Read<string> = (body) => {
  const number = text(body) ?? '';
  const shortest = /\p{L}/u.test(number) ? 7 : 1;
  return toDialable(number).length >= shortest ? number : undefined;
};
const webAddress: Read<string> = (body) => text(body)?.match(/^https?:\/\/\S+$/i)?.[0];

const OrganisationApiService = {
  /** What a division keeps for its travellers under that key. */
  getDivisionMetadataForKey: (divisionUuid: string, key: string, read: Read<string>) =>
    client().get(RelativePathUrl.DivisionMetadata, orEmpty(read), { divisionUuid, key }),
};

/** What the division has told, or the empty text when it has nothing to tell; nothing without an answer. */
const readMetadata = async (
  division: string,
  { key, mockValue, read }: { key: string; mockValue: string; read: Read<string> },
): Promise<string | undefined> => {
  const { useMockData, isMockedDataHidden } = currentStore.getState().featuresReducer;
  if (useMockData) return isMockedDataHidden ? '' : mockValue;
  return dataOf(await OrganisationApiService.getDivisionMetadataForKey(division, key, read));
};

/** The number of the assistance line that a division pays for its travellers. */
export const getSupportPhoneNumber = (division: string): Promise<string | undefined> =>
  readMetadata(division, { key: Constants.ONE_CALL_KEY, mockValue: '5555550100', read: phoneNumber });

/** Where a division's travellers learn how to stay safe. */
export const getVynTrainingLink = (division: string): Promise<string | undefined> =>
  readMetadata(division, {
    key: Constants.VYN_TRAINING_LINK_KEY,
    mockValue: 'https://training.farovia.example/mock',
    read: webAddress,
  });

/** A number that is known stays on offer until the division has said that there is none. */
export const loadSupportNumber = (): AppThunk<Promise<boolean>> => (dispatch, getState) =>
  dispatch(
    learn('supportNumber', async () => {
      const { division } = getState().vynReducer.info;
      const number = division ? await getSupportPhoneNumber(division) : undefined;
      if (number !== undefined) dispatch(setSupportNumber(number));
      return number !== undefined;
    }),
  );

/** For the phone to keep: undefined while nobody knows. */
export const readSupportNumber = (state: RootState): string | undefined => {
  const { value } = readKnown(state, 'supportNumber', state.vynReducer.supportNumber || null);
  return value === null ? '' : value;
};
