import { isStoreVersionNewer } from './setAppStoreVersions';

it.each([
  ['5.10', '5.9', false],
  ['5.9', '5.10', true],
  ['5.1', '5.1.1', false],
  ['5.1.0', '5.1', false],
  ['5.1', '6.0', true],
  ['5.2.1', '4.9.9', false],
  ['5.x.1', '5.1.2', true],
  ['5.1', '', false],
  [undefined, '5.1', false],
])('running %s, offered %s: %s', (running, offered, isNewer) => {
  expect(isStoreVersionNewer(running, offered)).toBe(isNewer);
});
