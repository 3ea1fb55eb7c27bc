import { startApp } from '../../../test/startApp';
import {
  registerEmail,
  registerPassword,
  registerRedirectURL,
  registerUsername,
} from '../state/ardenixReducer';
import { passwordRules } from './passwordRules';
import { readReturnUrl } from './readReturnUrl';
import { userSignup } from './userSignup';

const signUp = { method: 'POST', path: '/api/v1/Signup' };

it('registers nobody twice when only a later step has failed', async () => {
  const app = await startApp({ brand: 'ardenix', person: null });
  [
    registerUsername('mlee'),
    registerPassword('Abc12!'),
    registerEmail('m@x.test'),
    registerRedirectURL('/connect'),
  ].forEach((action) => app.dispatch(action));
  await app.reply({ ...signUp, status: 400 });
  expect(await app.dispatch(userSignup('654321'))).toBe('refused');
  await app.reply({ ...signUp, drop: true });
  expect(await app.dispatch(userSignup('123456'))).toBe('noReply');
  await app.reply({ ...signUp, status: 200, body: {} });
  await app.reply({ method: 'POST', path: '/api/v1/Authenticate', status: 400, times: 2 });
  // The code was right: the person must not hear that it wasn't.
  expect(await app.dispatch(userSignup('123456'))).toBe('failed');
  expect(await app.dispatch(userSignup('123456'))).toBe('failed');
  expect((await app.requests('/Authenticate')).length).toBe(2);
  expect((await app.requests('/Signup')).length).toBe(3);
  expect(app.getState().ardenixReducer).toMatchObject({ username: 'mlee', password: 'Abc12!' });
});

it.each([
  ['aaaaaaaaA1!', 'leo', ['Chars']],
  ['Abc 1234', 'ABC 1234', ['NotUserName']],
  ['Abc 1234x', 'abc 1234', []],
  ['Äbc1é', '', ['MinLength', 'NotUserName', 'Uppercase']],
])('finds what the password %s of a traveller lacks', async (password, username, missing) => {
  await startApp({ brand: 'farovia', person: null });
  const rules = passwordRules(password, username, 8);
  expect(rules.flatMap(({ id, isMet }) => (isMet ? [] : [id]))).toEqual(missing);
});

it('takes a return address from the identity service alone', async () => {
  await startApp({ brand: 'ardenix', person: null });
  const query = 'SignIn?ReturnUrl=%2Fconnect%3Fclient_id%3Dabc%26scope%3Dx';
  const identity = 'http://identity.alerts.localhost:4000/services/Prod/identity';
  expect(readReturnUrl(`${identity}/${query}`)).toBe('/connect?client_id=abc&scope=x');
  expect(readReturnUrl(`http://stranger.test/${query}`)).toBeUndefined();
  expect(readReturnUrl(`${identity}/SignIn?ReturnUrl=%E0%A4`)).toBeUndefined();
});
