import { startApp } from '../../../test/startApp';
import { developerToggles } from '../../core/store/featuresReducer';
import { setVynInfo } from '../state/vynReducer';
import {
  getSupportPhoneNumber,
  getVynTrainingLink,
  loadSupportNumber,
  readSupportNumber,
} from './supportService';

const division = '0b9d3c52-7a41-4e0e-8f63-5c2e9a7d1002';
const path = '/Organisation/division/metadata';

it('knows the assistance line and the training page of a division', async () => {
  await startApp({ brand: 'farovia' });
  expect(await getSupportPhoneNumber(division)).toBe('+18005550120');
  expect(await getVynTrainingLink(division)).toMatch(/^https:/);
  expect(await getSupportPhoneNumber('nobody')).toBe('');
});

it('keeps the number until the division has said that there is none', async () => {
  const app = await startApp({ brand: 'farovia' });
  const numberAfter = async (reply: object) => {
    await app.reply({ method: 'GET', path, ...reply });
    await app.dispatch(loadSupportNumber());
    return [app.getState().vynReducer.supportNumber, readSupportNumber(app.getState())];
  };
  app.dispatch(setVynInfo({ division }));
  expect(await numberAfter({ status: 500, body: 'Out of order' })).toEqual(['', undefined]);
  await app.dispatch(loadSupportNumber());
  const known = ['+18005550120', '+18005550120'];
  expect(await numberAfter({ drop: true })).toEqual(known);
  expect(await numberAfter({ body: {} })).toEqual(known);
  expect(await numberAfter({ body: 'Out of order' })).toEqual(known);
  expect(await numberAfter({ status: 204 })).toEqual(['', '']);
});

it.each([
  ['(800) 555-0120', true],
  ['1-800-555-HELP', true],
  [' +1 800 555 0120 ext. 12', true],
  ['*611', true],
  ['Out of order', false],
  ['Error 500', false],
])('offers to call "%s": %s', async (onecall, isOffered) => {
  const app = await startApp({ brand: 'farovia' });
  await app.reply({ method: 'GET', path, body: onecall });
  expect(await getSupportPhoneNumber(division)).toBe(isOffered ? onecall : undefined);
});

it('asks nobody while mock data is on', async () => {
  const app = await startApp({ brand: 'farovia' });
  app.dispatch(developerToggles.toggleUseMockedData(true));
  expect(await getSupportPhoneNumber(division)).toMatch(/^\d{10}$/);
  expect((await app.requests()).filter((request) => request.path.endsWith(path))).toEqual([]);
});
