import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { logout } from '../shared/logout';
import { OnboardingLocationScreen } from './OnboardingLocationScreen';
import { OnboardingNotificationsScreen } from './OnboardingNotificationsScreen';

it.each([true, false])(
  'tells on the sign-in that the session has ended by itself: %s',
  async (hasExpired) => {
    const app = await startApp();
    await app.dispatch(logout({ hasExpired }));
    render(<OnboardingLocationScreen />);
    fireEvent.press(screen.getByText('NEXT'));
    await waitFor(() =>
      expect(app.screens.at(-1)).toMatchObject({
        screen: 'WorkSpace',
        params: { sessionExpired: hasExpired },
      }),
    );
  },
);

it('asks for the location once, also after a refusal, which would be for good the second time', async () => {
  const app = await startApp({ person: null });
  phone.permissions.location = phone.reply = 'denied';
  render(<OnboardingLocationScreen />);
  fireEvent.press(screen.getByText('NEXT'));
  await waitFor(() => expect(app.screens).toMatchObject([{ screen: 'WorkSpace' }]));
  expect(phone.questions).toEqual(['location']);
});

it('leads on from the page about notifications when the phone is full', async () => {
  await startApp({ person: null });
  const write = jest.spyOn(keyValueStorage, 'set').mockRejectedValue(new Error('full'));
  const dispatch = jest.spyOn(screenNavigation, 'dispatch');
  render(<OnboardingNotificationsScreen navigation={screenNavigation} />);
  fireEvent.press(screen.getByText('NEXT'));
  await waitFor(() => expect(dispatch).toHaveBeenCalled());
  write.mockRestore();
});

it.each(['halvern', 'ardenix', 'farovia'] as const)(
  'says in %s that the location is used with the app closed, too',
  async (brand) => {
    await startApp({ brand, person: null });
    render(<OnboardingLocationScreen />);
    expect(screen.getAllByText(/even when the app is closed or not in use\.$/)).toHaveLength(1);
  },
);
