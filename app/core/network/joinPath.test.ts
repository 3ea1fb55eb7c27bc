import { fillPath, joinPath } from './joinPath';

it.each([
  ['a b', '/api/place/a%20b'],
  ['../admin?x=1#y', '/api/place/..%2Fadmin%3Fx%3D1%23y'],
  ['..', '/api/place/%252E%252E'],
  [5, '/api/place/5'],
])('keeps the value %s inside its segment', (value, path) => {
  expect(joinPath('/api/place', value)).toBe(path);
  expect(joinPath('/api/place/', value)).toBe(path);
  expect(fillPath('/api/{kind}/{id}', { kind: 'place', id: value })).toBe(path);
  expect(new URL(`http://host${path}`).pathname.split('/')).toHaveLength(4);
});
