import { render, screen } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';

import { textDefaultProps } from './textDefaultProps';

textDefaultProps();

it('keeps texts and inputs at their given size, and lets a component decide otherwise', () => {
  render(
    <>
      <Text testID="text">Alert</Text>
      <TextInput testID="input" />
      <Text testID="own" maxFontSizeMultiplier={2}>
        Alert
      </Text>
    </>,
  );
  const fixed = { allowFontScaling: false, maxFontSizeMultiplier: 1 };
  expect(screen.getByTestId('text').props).toMatchObject(fixed);
  expect(screen.getByTestId('input').props).toMatchObject(fixed);
  expect(screen.getByTestId('own').props).toMatchObject({ ...fixed, maxFontSizeMultiplier: 2 });
});
