import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { render } from '../../../test/render';
import { joinFeatures } from '../../start/joinFeatures';
import { Portal, PortalHost } from './Portal';

const Broken = () => {
  throw new Error('planted');
};

test('a dialog that fails can be closed, and leaves the screens below it usable', () => {
  joinFeatures();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const onDismiss = jest.fn();
  render(
    <PortalHost>
      <Text>Emergency SOS</Text>
      <Portal onDismiss={onDismiss}>
        <Broken />
      </Portal>
    </PortalHost>,
  );
  expect(screen.queryByText('Emergency SOS')).toBeNull();
  fireEvent.press(screen.getByText('CLOSE'));
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Emergency SOS')).toBeOnTheScreen();
  jest.restoreAllMocks();
});

test('the screens have a view of their own on the phone, before a dialog shuts them off', () => {
  render(
    <PortalHost>
      <Text>Emergency SOS</Text>
    </PortalHost>,
  );
  expect(screen.toJSON()).toMatchObject({ children: [{ props: { collapsable: false } }] });
});
