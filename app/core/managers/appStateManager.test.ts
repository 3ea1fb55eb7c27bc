import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { setInitiatorSessionTimeout, setUserType } from '../../auth/shared/loginReducer';
import { screenTracking } from '../navigation/screenTracking';
import { appStateManager } from './appStateManager';

it('asks once on a return, and looks again at what has changed behind its own prompt', async () => {
  const app = await startApp();
  app.dispatch(setUserType('INITIATOR', 'RECIPIENT'));
  app.dispatch(setInitiatorSessionTimeout(true));
  phone.permissions.location = phone.reply = 'denied';
  const callback = jest.fn();
  appStateManager.subscribe();
  appStateManager.addAppStateListener(callback);
  phone.setAppState('active');
  await waitFor(() => expect(callback).toHaveBeenCalledTimes(2));
  expect(phone.questions).toEqual(['location']);
  expect(app.getState().appReducer).toMatchObject({ appState: 'active', isFirstInstall: true });

  // The first activation found an expired sender who only receives.
  expect(app.getState().loginReducer).toMatchObject({ loginType: 'RECIPIENT', userType: 'RECIPIENT' });
  expect(phone.storage.get('LOGIN_TYPE')).toBe('RECIPIENT');

  phone.setAppState('background');
  phone.setAppState('active');
  await waitFor(() => expect(callback).toHaveBeenCalledTimes(4));
  expect(phone.questions).toHaveLength(2);
  appStateManager.removeAppStateListener(callback);
});

it('keeps the network of the last report, and an unknown one as it came', async () => {
  const { getState } = await startApp();
  appStateManager.subscribe();
  expect(appStateManager.isNetworkConnected).toBe(true);
  phone.setNetwork(null);
  expect(appStateManager.isNetworkConnected).toBe(false);
  expect(getState().networkReducer.isConnected).toBeNull();
});

it('opens the location onboarding above the sign-in entry, once', async () => {
  const { screens } = await startApp({ person: null });
  phone.storage.set('NOTIFICATION_ONBOARDING_DONE', 'true');
  jest.useFakeTimers();
  const settle = () => jest.advanceTimersByTimeAsync(1000);
  await appStateManager.checkOnboardingStatus();
  await settle();
  expect(screens).toEqual([]);
  screenTracking.setCurrentScreenName('WorkSpace', null);
  await settle();
  expect(screens).toMatchObject([{ screen: 'OnboardingLocation' }]);
  await appStateManager.checkOnboardingStatus();
  await settle();
  expect(screens).toHaveLength(1);
});
