import { phone } from '../../../test/phone';
import { links } from '../device/links';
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
  expect(mayOpen('https://elsewhere.test/', { onRequest: (url) => !url.includes('elsewhere') })).toBe(false);
});

it('tells of a number that nothing on the phone takes', async () => {
  jest.spyOn(links, 'open').mockRejectedValueOnce(new Error('No application'));
  const onLinkFailed = jest.fn();
  expect(mayOpen('tel:+15550100', { onLinkFailed })).toBe(false);
  await Promise.resolve();
  expect(onLinkFailed).toHaveBeenCalled();
});
