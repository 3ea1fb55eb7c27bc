import { fireEvent, screen } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { navigation } from '../../core/navigation/navigation';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { joinFeatures } from '../../start/joinFeatures';
import { ArdenixSigninScreen } from './ArdenixSigninScreen';

const own = { ...navigation, addListener: () => () => undefined } as never as ScreenNavigation;

it('remembers the name by a press on the box or on its words', () => {
  joinFeatures();
  render(<ArdenixSigninScreen navigation={own} />);
  const box = () => screen.getByRole('checkbox');
  expect(box()).not.toBeChecked();
  fireEvent.press(screen.getByText('Remember me'));
  expect(box()).toBeChecked();
  fireEvent.press(box());
  expect(box()).not.toBeChecked();
});
