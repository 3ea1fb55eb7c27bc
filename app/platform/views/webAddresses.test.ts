import { mayOpen } from './webAddresses';

it.each([
  ['https://acme.console.alerts.localhost/', true, []],
  ['about:blank', true, []],
  ['tel:+15550100', false, ['tel:+15550100']],
  ['mailto:help@acme.test', false, ['mailto:help@acme.test']],
  ['intent://pay#Intent;scheme=bank;end', false, []],
  ['market://details?id=x', false, []],
  ['file:///data/data/com.halvern.alerting/', false, []],
  ['nonsense', false, []],
])('lets a page go to %s: %s', (url, isOpened, handedOn) => {
  const forPhone: string[] = [];
  expect(mayOpen(url, { onLink: (link) => forPhone.push(link) })).toBe(isOpened);
  expect(forPhone).toEqual(handedOn);
});

it('leaves pages to the screen', () => {
  expect(mayOpen('https://elsewhere.test/', { onRequest: (url) => !url.includes('elsewhere') })).toBe(false);
});
