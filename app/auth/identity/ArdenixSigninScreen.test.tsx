import { fireEvent, screen } from '@testing-library/react-native';

import { render, screenNavigation } from '../../../test/render';
import { joinFeatures } from '../../start/joinFeatures';
import { ArdenixSigninScreen } from './ArdenixSigninScreen';

it('remembers the name by a press on the box or on its words', () => {
  joinFeatures();
  render(<ArdenixSigninScreen navigation={screenNavigation} />);
  const box = () => screen.getByRole('checkbox');
  expect(box()).not.toBeChecked();
  fireEvent.press(screen.getByText('Remember me'));
  expect(box()).toBeChecked();
  fireEvent.press(box());
  expect(box()).not.toBeChecked();
});
