import type { PermissionResponse } from 'expo';
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import {
  getBackgroundPermissionsAsync,
  getForegroundPermissionsAsync,
  requestBackgroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { type Permission, PermissionsAndroid } from 'react-native';

import { isBeforeAndroid10 } from './isBeforeAndroid10';
import type { PermissionAnswer, PermissionName, Permissions } from './permissions.types';

const toAnswer = ({ granted, canAskAgain }: PermissionResponse): PermissionAnswer => {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

type Ask = () => Promise<PermissionAnswer>;

/** Granting only the coarse position leaves the fine one open. */
const fine =
  (ask: typeof getForegroundPermissionsAsync): Ask =>
  async () => {
    const response = await ask();
    const coarseOnly = response.granted && response.android?.accuracy === 'coarse';
    return coarseOnly ? 'denied' : toAnswer(response);
  };
const plain =
  (ask: () => Promise<PermissionResponse>): Ask =>
  async () =>
    toAnswer(await ask());

/** Android's photo picker and the application's own files need no permission. */
const free: Ask = () => Promise.resolve('granted');

const { READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;

/** Before Android 10 the folder of the downloads is closed to those who haven't asked. */
const sharedFiles = (permission: Permission): { check: Ask; request: Ask } => ({
  check: async () =>
    !isBeforeAndroid10() || (await PermissionsAndroid.check(permission)) ? 'granted' : 'denied',
  request: async () =>
    !isBeforeAndroid10() || (await PermissionsAndroid.request(permission)) === 'granted'
      ? 'granted'
      : 'denied',
});
const [reading, writing] = [sharedFiles(READ_EXTERNAL_STORAGE), sharedFiles(WRITE_EXTERNAL_STORAGE)];

const checks: Record<PermissionName, Ask> = {
  fineLocation: fine(getForegroundPermissionsAsync),
  coarseLocation: plain(getForegroundPermissionsAsync),
  locationWhenInUse: plain(getForegroundPermissionsAsync),
  locationAlways: plain(getBackgroundPermissionsAsync),
  camera: plain(getCameraPermissionsAsync),
  photoLibrary: free,
  readFiles: reading.check,
  writeFiles: writing.check,
};

const requests: Record<PermissionName, Ask> = {
  ...checks,
  fineLocation: fine(requestForegroundPermissionsAsync),
  coarseLocation: plain(requestForegroundPermissionsAsync),
  locationWhenInUse: plain(requestForegroundPermissionsAsync),
  locationAlways: plain(requestBackgroundPermissionsAsync),
  camera: plain(requestCameraPermissionsAsync),
  readFiles: reading.request,
  writeFiles: writing.request,
};

export const permissions: Permissions = {
  check: (permission) => checks[permission](),
  request: (permission) => requests[permission](),
  accuracy: async () => {
    const { android } = await getForegroundPermissionsAsync();
    return android?.accuracy === 'coarse' ? 'reduced' : 'full';
  },
  requestFullAccuracy: async () => {
    const { android } = await requestForegroundPermissionsAsync();
    return android?.accuracy === 'coarse' ? 'reduced' : 'full';
  },
};
