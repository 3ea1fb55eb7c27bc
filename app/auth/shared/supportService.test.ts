import { startApp } from '../../../test/startApp';
import { developerToggles } from '../../core/store/featuresReducer';
import { setVynInfo } from '../state/vynReducer';
import { getSupportPhoneNumber, getVynTrainingLink, loadSupportNumber } from './supportService';

const division = '0b9d3c52-7a41-4e0e-8f63-5c2e9a7d1002';
const path = '/Organisation/division/metadata';

it('knows the assistance line and the training page of a division', async () => {
  await startApp({ brand: 'farovia' });
  expect(await getSupportPhoneNumber(division)).toBe('+18005550120');
  expect(await getVynTrainingLink(division)).toMatch(/^https:/);
  expect(await getSupportPhoneNumber('nobody')).toBe('');
});

it('takes no refusal for a number, and keeps the one that it knows', async () => {
  const app = await startApp({ brand: 'farovia' });
  app.dispatch(setVynInfo({ division }));
  await app.reply({ method: 'GET', path, status: 500, body: 'Out of order' });
  expect(await getSupportPhoneNumber(division)).toBe('');
  await app.dispatch(loadSupportNumber());
  await app.reply({ method: 'GET', path, drop: true });
  await app.dispatch(loadSupportNumber());
  expect(app.getState().vynReducer.supportNumber).toBe('+18005550120');
});

it('asks nobody while mock data is on', async () => {
  const app = await startApp({ brand: 'farovia' });
  app.dispatch(developerToggles.toggleUseMockedData(true));
  expect(await getSupportPhoneNumber(division)).toMatch(/^\d{10}$/);
  expect((await app.requests()).filter((request) => request.path.endsWith(path))).toEqual([]);
});
