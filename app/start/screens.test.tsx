import { screen } from '@testing-library/react-native';

import { render, screenNavigation } from '../../test/render';
import { startApp } from '../../test/startApp';
import { LazyScreen } from '../components/screen/LazyScreen';
import type { OpenedScreen } from '../core/navigation/screenNames';
import { screenRegistry } from '../core/navigation/screenRegistry';

/** Mostly they are parts of other screens. */
it.each<[OpenedScreen, string, object]>([
  ['SOS', 'Emergency SOS', {}],
  ['SentrelSuccessMessage', 'Broken window', { sentrelTitle: 'Broken window', sentrelDate: 0 }],
  ['TravelItinerary', 'DONE', {}],
])('%s opens on a page of its own', async (name, text, params) => {
  await startApp();
  const entry = screenRegistry.find(name);
  if (!entry) throw new Error('It is missing');
  render(<LazyScreen entry={entry} navigation={screenNavigation} {...params} />);
  expect(await screen.findByText(text)).toBeOnTheScreen();
});
