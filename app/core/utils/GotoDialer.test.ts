import { links } from '../../platform/links';
import { GotoDialer } from './GotoDialer';

it.each([
  ['+1 (555) 010-0101', 'tel://+15550100101'],
  ['0800 123,,4567#', 'tel://0800123,,4567%23'],
  ['911?body=x&y', 'tel://911'],
])('dials %s', (number, address) => {
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  GotoDialer(number);
  expect(open).toHaveBeenLastCalledWith(address);
});
