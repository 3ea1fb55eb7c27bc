/*
 * Drives the developer menu in a started app and follows each choice from the press to the store
 * or the addresses, to the phone's storage, and back again as at the next start. Two of the tests
 * then clear DevBuild to show that a release doesn't heed what was stored. Another one follows the
 * buttons that lead to other screens. The tests share open, which starts the app afresh, and byId,
 * which finds elements.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { AppConfig } from '../../core/config/AppConfig';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { setEnvironmentUrls } from '../../core/config/setEnvironmentUrls';
import { restoreSettings } from '../../core/settings/settingsService';
import { ArdenixHubMenuScreen } from './ArdenixHubMenuScreen';
import { DevelopmentMenuScreen } from './DevelopmentMenuScreen';

/**
 * Test ids carry the prefix of the application, so the tests name just the last part, such as
 * btnSave.
 */
const byId = (id: string) => screen.getByTestId(`com.halvern.alerting:id/${id}`);
const open = async () => {
  const app = await startApp({ person: null });
  render(<DevelopmentMenuScreen />);
  // The menu shows a loading sign until the stored choice is read; without this wait the first
  // press would find no row.
  await screen.findByText('Developer Menu');
  return app;
};

// AppConfig is shared by the whole file, so a test that plays a release would otherwise turn the
// following ones into releases too.
afterEach(() => Object.assign(AppConfig, { DevBuild: true }));

it('leads the next request and the next start to the chosen stack; a release goes to its own region', async () => {
  await open();
  fireEvent.press(byId('conDevMenuStack'));
  // The field exists only while Stack is the chosen environment, and that choice is stored first,
  // hence the search that waits.
  fireEvent.changeText(await screen.findByPlaceholderText(/Halvern-Stack/), 'box1');
  fireEvent.press(byId('btnSave'));
  await screen.findByText('Halvern-Stack : box1');
  // Saving goes on after the press, so this check waits; the ones below it don't and rely on this
  // wait.
  await waitFor(() => expect(phone.storage.get('SSL_SE')).toBe('false'));
  expect(phone.storage.get('env_name')).toBe('box1');
  expect(AppConfig.AppId).toBe('1');

  // Stands for the next start: the addresses are worked out again from what was stored.
  await setEnvironmentUrls();
  expect(globalBaseUrls.currentEnvironment).toMatch('/Stack/');
  // The storage is the same as before, so the build alone turns the address from Stack to Prod.
  Object.assign(AppConfig, { DevBuild: false });
  await setEnvironmentUrls();
  expect(globalBaseUrls.currentEnvironment).toMatch('/Prod/');
});

it('puts the chosen environment in force, also after another one', async () => {
  await open();
  // Two in a row, so that the second choice starts from a state which the first has already
  // changed.
  for (const name of ['Beta', 'ProdEU']) {
    fireEvent.press(byId(`conDevMenu${name}`));
    await waitFor(() => expect(globalBaseUrls.currentEnvironment).toMatch(`/${name}/`));
  }
});

it('switches a feature at once and for the next start; a release heeds no switch', async () => {
  const { dispatch, getState } = await open();
  fireEvent.press(byId('swtDevMenuUseMockData'));
  expect(screen.getByText('Use mock data (ON)')).toBeTruthy();
  await waitFor(() => expect(phone.storage.get('USE_MOCK_DATA')).toBe('true'));
  // The store already holds true from the press, so this shows that restoring the settings keeps
  // it.
  await act(() => dispatch(restoreSettings()));
  expect(getState().featuresReducer.useMockData).toBe(true);
  Object.assign(AppConfig, { DevBuild: false });
  await act(() => dispatch(restoreSettings()));
  // The storage still says 'true' for the mock data, yet a release gets false.
  expect(getState().featuresReducer).toMatchObject({ useMockData: false, isWeather: true });
});

// Each pair is what is typed and what is stored: 7 is kept, while zero, letters and an empty text
// become 30.
it.each([
  ['7', '7'],
  ['0', '30'],
  ['abc', '30'],
  ['', '30'],
])('keeps "%s" previous days as %s', async (typed, kept) => {
  await open();
  // A valid 9 goes first, so the 30 expected afterwards must come from the second entry and can't
  // simply have been there before.
  fireEvent.changeText(byId('inpRIPreviousDays'), '9');
  fireEvent.changeText(byId('inpRIPreviousDays'), typed);
  await waitFor(() => expect(phone.storage.get('PREVIOUS_DAYS')).toBe(kept));
});

it('leads to the screens for developers, and from the hub to both ways of signing in', async () => {
  const { screens } = await open();
  fireEvent.press(byId('btnArdenixLogin'));
  fireEvent.press(byId('btnArdenixHubMenu'));
  render(<ArdenixHubMenuScreen navigation={screenNavigation} />);
  ['btnDevMenu', 'btnArdenixNativeSignIn', 'btnArdenixWebLogin'].forEach((id) => fireEvent.press(byId(id)));
  // The names stand in the order of the presses, which is why ArdenixSignin appears twice: once
  // from the menu and once from the hub.
  expect(screens.map(({ screen: name }) => name)).toEqual([
    'ArdenixSignin',
    'ArdenixHubMenu',
    'DevelopmentMenu',
    'ArdenixSignin',
    'ArdenixWebChannel',
  ]);
});

it('keeps a link for downloads', async () => {
  const { dispatch, getState } = await open();
  fireEvent.changeText(byId('inpDownloadLink'), 'http://files.test/a.pdf');
  fireEvent.press(byId('btnSaveDownloadLink'));
  expect(await screen.findByText('http://files.test/a.pdf')).toBeTruthy();
  await waitFor(() => expect(phone.storage.get('MOCK_DOWNLOAD_LINK')).toBe('http://files.test/a.pdf'));
  await act(() => dispatch(restoreSettings()));
  expect(getState().featuresReducer.downloadFileLink).toBe('http://files.test/a.pdf');
});
