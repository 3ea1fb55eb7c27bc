import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import type { EmergencyNumberEntry } from '../types';
import { updateEmergencyList } from './updateEmergencyList';

const listKey = '@EMERGENCY_NUMBER_LIST';
const versionKey = '@EMERGENCY_LIST_VERSION';

const listOf = (code: string): EmergencyNumberEntry[] => [{ code, name: code, emergencyNumbers: [] }];
const old = JSON.stringify(listOf('OLD'));
const newList = { body: { result: listOf('NEW') } };
const version = (result: number) => ({ body: { result } });
const failure = { status: 500 };

it.each([
  ['keeps the latest list', old, version(7), newList, 'OLD', '7'],
  ['takes a newer list', old, version(8), newList, 'NEW', '8'],
  ['keeps its list without the version', old, failure, newList, 'OLD', '7'],
  ['keeps its list without the new one', old, version(8), failure, 'OLD', '7'],
  ['loads a list that it lost', '[{', version(7), newList, 'NEW', '7'],
  ['loads a list without its version', '', failure, newList, 'NEW', '7'],
  ['falls back to the built-in table', '', failure, failure, 'AF', undefined],
  ['takes no empty list', '[]', version(8), { body: { result: [] } }, 'AF', undefined],
])('%s', async (_case, list, versionReply, listReply, firstCode, keptVersion) => {
  const app = await startApp();
  phone.storage.set(listKey, list);
  phone.storage.set(versionKey, '7');
  await app.reply({ method: 'GET', path: '/emergencyNumbers/version', ...versionReply });
  await app.reply({ method: 'GET', path: '/emergencyNumbers', ...listReply });
  await updateEmergencyList();
  const [first] = JSON.parse(phone.storage.get(listKey) ?? '[]') as EmergencyNumberEntry[];
  expect(first?.code).toBe(firstCode);
  expect(phone.storage.get(versionKey)).toBe(keptVersion);
});
