/*
 * Checks that the switch button asks first when something sent from the current account is still
 * unconfirmed, and that the account stays the same meanwhile. The test signs in, enters the first
 * account, starts a check-out that can't finish, then chooses a row and presses the button.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { LoginApiService } from '../../auth/api/LoginApiService';
import { enterAccount } from '../../auth/shared/enterAccount';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { dataOf } from '../../core/network/judgeReply';
import { send, sentKinds } from '../../core/sent/sent';
import { setIsConnected } from '../../core/store/networkReducer';
import { SwitchAccountScreen } from './SwitchAccountScreen';

it('says what is left behind in the former account before it changes', async () => {
  const app = await startApp({ person: null });
  await LoginApiService.requestVerificationCode('kim@globex.test');
  const accounts = dataOf(await LoginApiService.login('123456')) ?? [];
  const [first] = accounts;
  if (!first) throw new Error('Nobody is there');
  await app.dispatch(enterAccount(first, { accounts }));
  app.dispatch(setIsConnected(true));
  // The innermost promise never settles, so the check-out stays unconfirmed for the whole test and
  // the screen has something to ask about.
  sentKinds.fill({ checkOut: () => Promise.resolve({ send: () => () => new Promise(() => undefined) }) });
  void app.dispatch(send('checkOut', { what: 'One', content: null }));

  render(<SwitchAccountScreen navigation={{ goBack: () => undefined } as ScreenNavigation} />);
  fireEvent.press(await screen.findByLabelText('btnAccount1'));
  fireEvent.press(screen.getByLabelText('btnSwitchAccount'));
  expect(screen.getByText(/^Not confirmed: One /)).toBeTruthy();
  // The id of the first account is still in the store: the press has opened the question, and no
  // switch has run.
  expect(app.getState().sentReducer.accountId).toBe(first.profile.id);
});
