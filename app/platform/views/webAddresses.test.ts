import { phone } from '../../../test/phone';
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
  expect(mayOpen(url)).toBe(isOpened);
  expect(phone.events.map(({ detail }) => detail)).toEqual(handedOn);
});

it('leaves pages to the screen', () => {
  expect(mayOpen('https://elsewhere.test/', (url) => !url.includes('elsewhere'))).toBe(false);
});
