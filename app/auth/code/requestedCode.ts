import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { ScreenRoute } from '../../core/navigation/ScreenEntry';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import { setBranding } from '../shared/loginReducer';
import { type BegunRegistration, resumeRegistration } from '../state/ardenixReducer';

/*
 * Whoever looks for the code in their mail may find the application closed by the phone. It goes on where the code is typed:
 * workspace and region lie on the phone anyway, and here where the code went. A new person also finds what they had typed,
 * but for the password: that is typed anew before the code.
 */

interface RequestedCode {
  address: string;
  requestedAt: number;
  begun?: BegunRegistration;
}

const key = StorageKeys.REQUESTED_CODE;

/** No code holds longer, late mails included. */
const longestMs = 30 * Time.minute;

export const keepRequestedCode = (address: string, begun?: BegunRegistration): Promise<boolean> =>
  attempt('CODE', () => secureStorage.set(key, JSON.stringify({ address, requestedAt: Date.now(), begun })));

/** It has been used, or was for somewhere else. */
export const forgetRequestedCode = (): Promise<boolean> => attempt('CODE', () => secureStorage.remove(key));

/** The pages that the person was on; none when no code is awaited. */
export const findRequestedCode = async (): Promise<ScreenRoute[]> => {
  const requested = await readStoredJson<RequestedCode>(key, secureStorage);
  if (!requested) return [];
  const { address, requestedAt, begun } = requested;
  if (Date.now() - requestedAt > longestMs) {
    await forgetRequestedCode();
    return [];
  }
  if (begun) {
    currentStore.dispatch(resumeRegistration(begun));
    return [
      { name: 'ArdenixRegistration', params: { hasAgreed: true } },
      { name: 'ArdenixUserNamePassword', params: { isCodeSent: true } },
    ];
  }
  const brand = await keyValueStorage.get(StorageKeys.CURRENTBRAND);
  currentStore.dispatch(setBranding(brand ?? Constants.HALVERN));
  return [
    {
      name: 'RequestVerificationCode',
      params: address.includes('@') ? { email: address } : { phone: address },
    },
    { name: 'EnterVerificationCode' },
  ];
};
