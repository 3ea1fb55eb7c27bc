import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { navigation } from '../../core/navigation/navigation';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { enableVizeZiduvWarning } from '../state/sosReducer';
import { SOSCountryCodeScreen } from './SOSCountryCodeScreen';

it('leads back to the last seconds of a timer, also without a choice', async () => {
  const app = await startApp();
  app.dispatch(enableVizeZiduvWarning());
  const { unmount } = render(<SOSCountryCodeScreen navigation={navigation as ScreenNavigation} />);
  unmount();
  expect(app.getState().sosReducer).toMatchObject({
    isVizeZiduvModalVisible: true,
    isSOSModalVisible: false,
  });
});
