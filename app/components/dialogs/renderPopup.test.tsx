import { fireEvent, screen } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { joinFeatures } from '../../start/joinFeatures';
import { renderPopup } from './renderPopup';

it('has a button for each way on, "OK" where none is named', () => {
  joinFeatures();
  const [leave, stay] = [jest.fn(), jest.fn()];
  const buttons = [
    { btnTxt: 'Leave', onPress: leave },
    { btnTxt: null, onPress: stay },
  ];
  render(renderPopup(true, 'Leave?', 'What you have written is lost.', buttons));
  fireEvent.press(screen.getByText('OK'));
  expect([leave, stay].map((press) => press.mock.calls.length)).toEqual([0, 1]);
});
