import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { enableVizeZiduvWarning } from '../state/sosReducer';
import { SOSCountryCodeScreen } from './SOSCountryCodeScreen';

it('leads back to the last seconds of a timer, also without a choice', async () => {
  const app = await startApp();
  app.dispatch(enableVizeZiduvWarning());
  const { unmount } = render(<SOSCountryCodeScreen navigation={screenNavigation} />);
  unmount();
  expect(app.getState().sosReducer).toMatchObject({
    isVizeZiduvModalVisible: true,
    isSOSModalVisible: false,
  });
});
