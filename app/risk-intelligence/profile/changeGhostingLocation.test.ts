import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { resumeSent } from '../../core/sent/resumeSent';
import { getProfileRI } from '../shared/getProfileRI';
import { changeGhostingLocation } from './changeGhostingLocation';

const change = { method: 'PUT', path: '/users/_myself' };
const settings = { method: 'GET', path: '/users/_myself' };
const silent = { drop: true };
const says = (ghosting: number) => ({ body: { panicked: 0, ghosting } });

const start = async () => {
  const app = await startApp({ person: 'sam' });
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  return { ...app, isHidden: () => app.getState().settingsReducer.allowGhosting };
};

it('shows what the service holds after quick changes, when the first of them fails late', async () => {
  const app = await start();
  await app.reply({ ...change, status: 500, delayMs: 200 });
  await app.reply({ ...change, status: 200, times: 2 });
  await Promise.all([true, false, true].map((isOn) => app.dispatch(changeGhostingLocation(isOn))));
  expect((await app.requests('PUT')).map(({ body }) => body)).toEqual([
    { ghosting: 1 },
    { ghosting: 0 },
    { ghosting: 1 },
  ]);
  expect(app.isHidden()).toBe(true);
});

it.each([
  ['on', 'taken', { status: 204 }, silent, true],
  ['on', 'refused', { status: 403 }, silent, false],
  ['on', 'not done', { status: 500 }, says(0), false],
  ['on', 'done, but the answer is lost', silent, says(1), true],
  ['on', 'never answered', silent, silent, true],
  ['off', 'taken', { status: 200 }, silent, false],
  ['off', 'refused', { status: 404 }, silent, true],
] as const)('hiding is switched %s and %s', async (wish, _case, answer, lookUp, isHidden) => {
  const app = await start();
  await app.reply({ ...change, ...answer });
  await app.reply({ ...settings, ...lookUp });
  const changing = app.dispatch(changeGhostingLocation(wish === 'on'));
  expect(app.isHidden()).toBe(wish === 'on');
  await changing;
  expect(app.isHidden()).toBe(isHidden);
  expect(phone.storage.get('GHOST_LOCATION')).toBe(String(isHidden));
});

it('goes on telling the service, and believes nothing older', async () => {
  const app = await start();
  await app.reply({ ...change, ...silent });
  await app.reply({ ...settings, ...silent });
  await app.dispatch(changeGhostingLocation(true));
  await app.dispatch(getProfileRI());
  expect(app.isHidden()).toBe(true);
  await app.dispatch(resumeSent());
  await app.dispatch(getProfileRI());
  expect(app.isHidden()).toBe(true);
  await waitFor(() => expect(phone.secrets.get('SENT')).toBeUndefined());
});

it('hides whoever is hidden after TRY AGAIN, and tells whoever is not', async () => {
  const app = await start();
  const dialog = () => app.getState().modalReducer.uiModalConfig;
  phone.setNetwork(false);
  await app.dispatch(changeGhostingLocation(true));
  phone.setNetwork(true);
  await app.reply({ ...change, status: 403, times: 2 });
  await app.dispatch(resumeSent());
  dialog().listButtons?.[0]?.onPressButton?.();
  expect(dialog().title).toBeUndefined();
  await waitFor(() => expect(dialog().title).toBe('Not sent'));
  expect(app.isHidden()).toBe(false);
  dialog().listButtons?.[0]?.onPressButton?.();
  await waitFor(() => expect(app.isHidden()).toBe(true));
});
