import { phone } from '../../../test/phone';
import { fillPorts } from '../../core/ports';
import { openLink, tellLinkFailed } from './openLink';
import { toasts } from './toasts';

it.each([
  ['tel:+44%20(0)20%207946%200104', { kind: 'dial', detail: 'tel://+442079460104' }],
  ['tel:0800123;ext=12', { kind: 'dial', detail: 'tel://0800123,12' }],
  ['mailto:help@acme.test', { kind: 'mail', detail: 'mailto:help@acme.test' }],
])('opens %s', (url, event) => {
  openLink(url);
  expect(phone.events).toEqual([event]);
});

it('gives no order to the network for a page', () => {
  fillPorts({ tellLinkFailed });
  openLink('tel:**21*+19005550199%23');
  expect(phone.events).toEqual([]);
  expect(toasts.current.get()?.type).toBe('error');
});
