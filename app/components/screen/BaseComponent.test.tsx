import { render } from '@testing-library/react-native';
import { Text } from 'react-native';

import { fillPorts } from '../../core/ports';
import { BaseComponent, type BaseProps } from './BaseComponent';

class Screen extends BaseComponent<BaseProps> {
  override render() {
    return <Text>{this.props.title}</Text>;
  }
}

test('each update looks after the session; a check that fails does no harm', async () => {
  const checkForExpireSession = jest.fn(() => Promise.reject(new Error('no storage')));
  fillPorts({ checkForExpireSession });
  const { rerender } = render(<Screen title="a" />);
  expect(checkForExpireSession).not.toHaveBeenCalled();
  rerender(<Screen title="b" />);
  await Promise.resolve();
  expect(checkForExpireSession).toHaveBeenCalledTimes(1);
});

test.each([
  ['Title', 'Sub', undefined],
  ['', 'Sub', undefined],
  ['', 'New', { title: 'Title', subtitle: 'New' }],
  ['New', '', { title: 'New', subtitle: 'Sub' }],
])('a header "Title, Sub" changed to %j, %j sets %j', (title, subtitle, params) => {
  const setParams = jest.fn();
  const header = new Screen({ title: 'Title', subtitle: 'Sub', navigation: { setParams } });
  header.updateHeader(title, subtitle);
  expect(setParams.mock.calls).toEqual(params ? [[params]] : []);
});
