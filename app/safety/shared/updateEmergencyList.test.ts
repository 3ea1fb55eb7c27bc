import { answerRequests, type Answers } from '../../../scripts/answerRequests';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { keyValueStorage } from '../../platform/keyValueStorage';
import type { EmergencyNumberEntry } from '../types';
import { updateEmergencyList } from './updateEmergencyList';

const listKey = '@EMERGENCY_NUMBER_LIST';
const versionKey = '@EMERGENCY_LIST_VERSION';

const listOf = (code: string): EmergencyNumberEntry[] => [{ code, name: code, emergencyNumbers: [] }];
const stored = JSON.stringify(listOf('OLD'));
const newList = [200, { result: listOf('NEW') }] as const;
const version = (result: number) => [200, { result }] as const;
const failure = [500] as const;

let answers: Answers = {};
let server: Awaited<ReturnType<typeof answerRequests>>;

beforeAll(async () => {
  server = await answerRequests(() => answers);
  globalBaseUrls.currentIncidentEnvironment = server.base;
});
afterAll(() => server.close());

it.each([
  ['keeps the latest list', stored, version(7), newList, 'OLD', '7'],
  ['takes a newer list', stored, version(8), newList, 'NEW', '8'],
  ['keeps its list without the version', stored, failure, newList, 'OLD', '7'],
  ['keeps its list without the new one', stored, version(8), failure, 'OLD', '7'],
  ['loads a list that it lost', '[{', version(7), newList, 'NEW', '7'],
  ['falls back to the built-in table', '', failure, newList, 'AF', null],
  ['takes no empty list', '[]', version(8), [200, { result: [] }] as const, 'AF', null],
])('%s', async (_case, list, versionAnswer, listAnswer, firstCode, keptVersion) => {
  await keyValueStorage.set(listKey, list);
  await keyValueStorage.set(versionKey, '7');
  answers = {
    '/api/sos/emergencyNumbers/version': versionAnswer,
    '/api/sos/emergencyNumbers': listAnswer,
  };
  await updateEmergencyList();
  const [first] = JSON.parse((await keyValueStorage.get(listKey)) ?? '[]') as EmergencyNumberEntry[];
  expect(first?.code).toBe(firstCode);
  expect(await keyValueStorage.get(versionKey)).toBe(keptVersion);
});
