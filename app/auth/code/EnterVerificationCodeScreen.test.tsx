import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { LoginApiService } from '../api/LoginApiService';
import { EnterVerificationCodeScreen } from '../code/EnterVerificationCodeScreen';

it.each([
  ['123 456', '123456'],
  ['Code: 123-456.', '123456'],
  ['١٢٣٤٥٦', '123456'],
  ['1234567', '123456'],
])('reads %s as %s', async (typed, code) => {
  await startApp({ person: null });
  render(<EnterVerificationCodeScreen navigation={screenNavigation} />);
  const field = () => screen.getByLabelText('inpEnterVerificationCode');
  expect(field().props.maxLength).toBeUndefined();
  fireEvent.changeText(field(), typed);
  expect(field().props.value).toBe(code);
});

it('signs nobody in who has left before the service took their code', async () => {
  const app = await startApp({ person: null });
  await LoginApiService.requestVerificationCode('ann@acme.test');
  await app.reply({ method: 'POST', path: '/auth/token', delayMs: 300 });
  render(<EnterVerificationCodeScreen navigation={screenNavigation} />);
  const field = () => screen.getByLabelText('inpEnterVerificationCode');
  fireEvent.changeText(field(), '123456');
  fireEvent(field(), 'submitEditing');
  await waitFor(async () => expect(await app.requests('/auth/token')).toHaveLength(1));
  screen.unmount();
  await waitFor(async () => expect(await app.requests('/auth/token')).toMatchObject([{ status: 200 }]));
  await waitFor(() => expect(app.getState().appReducer.isLoading).toBe(false));
  expect(authorizationManager.accessToken).toBeUndefined();
  expect(app.screens).toEqual([]);
});

it('calls no code incorrect that the service may have used up before it failed', async () => {
  const app = await startApp({ person: null });
  await LoginApiService.requestVerificationCode('ann@acme.test');
  await app.reply({ method: 'POST', path: '/auth/token', isDone: true, status: 502 });
  render(<EnterVerificationCodeScreen navigation={screenNavigation} />);
  fireEvent.changeText(screen.getByLabelText('inpEnterVerificationCode'), '123456');
  const submit = () => fireEvent(screen.getByLabelText('inpEnterVerificationCode'), 'submitEditing');
  submit();
  await screen.findByText('An error has occurred. Please try again.');
  submit();
  // The dialog leads back to where the next code can be asked for.
  fireEvent.press(await screen.findByText('OK'));
  expect(app.screens).toEqual([expect.objectContaining({ screen: 'back' })]);
});

it('tries one code at a time, even when the first takes so long that nothing covers the screen any more', async () => {
  const app = await startApp({ person: null });
  await app.reply({ method: 'POST', path: '/auth/token', delayMs: 300 });
  render(<EnterVerificationCodeScreen navigation={screenNavigation} />);
  for (const code of ['123456', '654321']) {
    fireEvent.changeText(screen.getByLabelText('inpEnterVerificationCode'), code);
    fireEvent(screen.getByLabelText('inpEnterVerificationCode'), 'submitEditing');
  }
  await waitFor(() => expect(app.getState().appReducer.isLoading).toBe(false));
  expect(await app.requests('/auth/token')).toHaveLength(1);
});
