import { findSource } from './findSource';

const headers = { Cookie: 'session' };

/** A service that sends each address on to the next one. */
const serviceWith = (targets: Record<string, string>) => (url: string) => {
  const location = targets[url];
  return Promise.resolve({
    status: location ? 302 : 200,
    headers: new Headers(location ? { location } : {}),
  });
};

it.each([
  ['lies there', {}, 'https://a.test/file', headers],
  ['was moved on its host', { 'https://a.test/file': '/new' }, 'https://a.test/new', headers],
  [
    'lies elsewhere',
    { 'https://a.test/file': '/new', 'https://a.test/new': 'https://b.test/x' },
    'https://b.test/x',
    {},
  ],
])('tells no other host who the person is when a file %s', async (_case, targets, url, sent) => {
  const source = { url: 'https://a.test/file', headers };
  expect(await findSource(serviceWith(targets), source)).toEqual({ url, headers: sent });
});
