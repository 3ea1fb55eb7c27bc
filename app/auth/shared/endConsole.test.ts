import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { untilPhoneIsRead } from '../../core/lifecycle/phoneFacts';
import { joinFeatures } from '../../start/joinFeatures';
import { endConsole } from './endConsole';
import { showSessionTimeoutDialog } from './loginReducer';

it('says at each start that the session on the console has ended, until the person has read it', async () => {
  const app = await startApp({ person: 'sam' });
  const restart = async () => {
    const next = joinFeatures();
    await untilPhoneIsRead();
    return next.getState().loginReducer.showDialog;
  };
  const isKept = (text: string) => waitFor(() => expect(phone.secrets.get('KNOWN')).toContain(text));
  await app.dispatch(endConsole());
  await isKept('"hasConsoleEnded":true');
  expect(await restart()).toBe(true);
  app.dispatch(showSessionTimeoutDialog(false));
  await isKept('"hasConsoleEnded":false');
  expect(await restart()).toBe(false);
});
