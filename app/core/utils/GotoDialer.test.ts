import { phone } from '../../../test/phone';
import { fillPorts } from '../ports';
import { GotoDialer } from './GotoDialer';

it('hands the number to the dialler', () => {
  GotoDialer('0800 123,,4567#');
  expect(phone.events).toEqual([{ kind: 'dial', detail: 'tel://0800123,,4567%23' }]);
});

it('tells that there is nothing to dial', () => {
  const tellLinkFailed = jest.fn();
  fillPorts({ tellLinkFailed });
  GotoDialer('**21*+19005550199#');
  expect(tellLinkFailed).toHaveBeenCalled();
  expect(phone.events).toEqual([]);
});
