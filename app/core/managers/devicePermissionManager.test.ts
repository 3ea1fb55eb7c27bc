import type { PermissionAnswer } from '../../platform/permissions.types';
import type { PositionError } from '../../platform/position.types';
import { fillTestStore } from '../store/fillTestStore';
import { devicePermissionManager } from './devicePermissionManager';
import { onPressGoToSettings } from './onPressGoToSettings';

const mockPhone = {
  fine: 'denied' as PermissionAnswer,
  coarse: 'denied' as PermissionAnswer,
  /** What the person says when they are asked. */
  reply: 'denied' as PermissionAnswer,
  failure: undefined as PositionError | undefined,
  prompts: 0,
  pages: [] as string[],
};

jest.mock('../../platform/permissions', () => ({
  permissions: {
    check: (name: string) => Promise.resolve(name === 'fineLocation' ? mockPhone.fine : mockPhone.coarse),
    request: () => {
      mockPhone.prompts += 1;
      return Promise.resolve((mockPhone.fine = mockPhone.reply));
    },
  },
}));
jest.mock('../../platform/position', () => ({
  position: {
    current: () =>
      mockPhone.failure ? Promise.reject(mockPhone.failure) : Promise.resolve({ coords: {}, timestamp: 0 }),
  },
}));
jest.mock('../../platform/deviceSettings', () => ({
  deviceSettings: {
    locationServicesOn: () => Promise.resolve(mockPhone.failure?.code !== 5),
    openLocationSource: () => Promise.resolve(void mockPhone.pages.push('location')),
    openApplicationSettings: () => Promise.resolve(void mockPhone.pages.push('application')),
  },
}));
jest.mock('../../platform/pushMessaging', () => ({ pushMessaging: {} }));

const off = { code: 5, message: 'off' };
const unreadable = { code: 2, message: 'no position' };
let now = Date.now();

it.each<[string, Partial<typeof mockPhone>, boolean, boolean, number, string[]]>([
  ['somebody signed out', {}, false, false, 0, ['application']],
  ['a person who refuses', {}, true, false, 1, ['application']],
  [
    'a person who has refused for good',
    { fine: 'blocked', coarse: 'blocked' },
    true,
    false,
    0,
    ['application'],
  ],
  ['a person who allows it', { reply: 'granted' }, true, true, 1, []],
  ['an approximate location alone', { coarse: 'granted' }, true, true, 0, ['application']],
  ['location services that are off', { fine: 'granted', failure: off }, true, false, 0, ['location']],
  ['both', { failure: off }, true, false, 1, ['location', 'application']],
  ['a position that cannot be read', { fine: 'granted', failure: unreadable }, true, true, 0, []],
])('%s', async (_case, phone, isLoggedIn, isAllowed, prompts, pages) => {
  const usual = { fine: 'denied', coarse: 'denied', reply: 'denied', failure: undefined } as const;
  // No position of the last case is fresh any more.
  jest.spyOn(Date, 'now').mockReturnValue((now += 10_000));
  Object.assign(mockPhone, usual, { prompts: 0, pages: [] }, phone);
  const { getState } = fillTestStore({ loginReducer: { isLoggedIn } });
  expect(await devicePermissionManager.checkLocationAllowed()).toBe(isAllowed);
  expect(getState().geoLocationReducer.locationPermission).toBe(isAllowed ? 'ALLOW' : false);
  expect(mockPhone.prompts).toBe(prompts);
  await onPressGoToSettings();
  expect(mockPhone.pages).toEqual(pages);
});
