import type { PermissionAnswer, PermissionName, Permissions } from './permissions.types';

const answers: Record<PermissionState, PermissionAnswer> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

const free: PermissionName[] = ['camera', 'photoLibrary', 'readFiles', 'writeFiles'];

const check: Permissions['check'] = async (permission) =>
  free.includes(permission)
    ? 'granted'
    : answers[(await navigator.permissions.query({ name: 'geolocation' })).state];

/** Only a position request makes the browser ask; whatever comes of it, the person has answered then. */
const ask = (): Promise<void> =>
  new Promise((resolve) => {
    const done = (): void => resolve();
    navigator.geolocation.getCurrentPosition(done, done, { timeout: 0, maximumAge: Infinity });
  });

export const permissions: Permissions = {
  check,
  request: async (permission) => {
    if ((await check(permission)) === 'denied') await ask();
    return check(permission);
  },
  accuracy: () => Promise.resolve('full'),
  requestFullAccuracy: () => Promise.resolve('full'),
};
