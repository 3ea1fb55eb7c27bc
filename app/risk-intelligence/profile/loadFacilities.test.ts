import { type App, startApp } from '../../../test/startApp';
import { dataOf } from '../../core/network/judgeReply';
import { getProfileRI } from '../shared/getProfileRI';
import { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';
import { getAllFacilities, getFacilityDetails } from './loadFacilities';

let app: App;
beforeEach(async () => {
  app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
});

it('knows the buildings of the organisation, and one of them in detail', async () => {
  const slice = () => app.getState().facilitiesRIReducer;
  await app.dispatch(getAllFacilities());
  expect(slice().facilities).toMatchObject([{ id: 'acme-boston' }, { id: 'acme-london' }]);
  await app.dispatch(getFacilityDetails('acme-london'));
  expect(slice().facilityDetails).toMatchObject({ address: '12 Soho Square, London' });
  await app.reply({ method: 'GET', path: '/facilities/all', drop: true });
  await app.dispatch(getAllFacilities());
  await app.dispatch(getFacilityDetails('nowhere'));
  expect(slice()).toMatchObject({ facilities: { length: 2 }, facilityDetails: null });
});

it('adds a contact, finds a trip, and brings another phone into the account', async () => {
  const { addContact, getTravelItineraryById, sendPin } = RiskIntelligenceApiService;
  const { id } = app.getState().profileRIReducer;
  expect(await addContact(id, 'Nora', '+15550100170')).toMatchObject({ data: { phone: '+15550100170' } });
  expect(dataOf(await sendPin('123456'))).toMatchObject({ user_id: id });
  expect(await sendPin('1')).toMatchObject({ fate: 'refused', reason: 'notThere' });
  expect(await getTravelItineraryById('none')).toMatchObject({ reason: 'notThere' });
  const [asked] = await app.requests('/contacts');
  expect((await app.requests('POST')).at(-1)?.headers).toMatchObject({ charset: 'utf-8' });
  expect(asked).toBeDefined();
});
