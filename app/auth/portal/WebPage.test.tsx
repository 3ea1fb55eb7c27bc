import { act } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { hasTabBar } from '../../core/store/appReducer';
import { WebPage } from './WebPage';

jest.mock('../../platform/views/WebView', () => ({ WebView: () => null }));

it('gives the tab bar back to whoever leaves while they type', async () => {
  const { getState } = await startApp({ person: 'sam' });
  const { unmount } = render(<WebPage navigation={screenNavigation} webview_login />);
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', {}));
  expect(hasTabBar(getState())).toBe(false);
  unmount();
  expect(hasTabBar(getState())).toBe(true);
});
