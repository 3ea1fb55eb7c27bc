import { act, screen } from '@testing-library/react-native';
import { StatusBar, Text } from 'react-native';

import { render } from '../../test/render';
import type { Overlay } from '../core/Feature';
import { currentStore } from '../core/store/currentStore';
import { setIsConnected } from '../core/store/networkReducer';
import { joinFeatures } from './joinFeatures';
import { AreaOverlays, overlayRegistry, TopLayer } from './Overlays';

const view = (text: string) => () => Promise.resolve(() => <Text>{text}</Text>);
const always = () => true;
const isOffline: Overlay['isShown'] = ({ networkReducer }) => networkReducer.isConnected === false;

const shownTexts = () => screen.queryAllByText(/./).map(({ props }) => props.children);

beforeEach(() => joinFeatures());

test('the areas lay their views over the screens, each for as long as it is needed', async () => {
  overlayRegistry.fill([
    { place: 'cover', isShown: always, load: view('Countdown') },
    { place: 'banner', isShown: always, load: view('SOS') },
    { place: 'banner', isShown: isOffline, load: view('Panic') },
  ]);
  render(
    <>
      <AreaOverlays place="cover" />
      <TopLayer onBannerHeight={() => undefined} />
    </>,
  );
  await act(async () => undefined);
  expect(shownTexts()).toEqual(['Countdown', 'SOS']);
  // Home and map hide it.
  expect(screen.UNSAFE_getByType(StatusBar).props.hidden).toBe(false);
  await act(async () => void currentStore.dispatch(setIsConnected(false)));
  expect(shownTexts()).toEqual(['Countdown', 'SOS', 'Panic', 'Connection lost! Please reconnect.']);
  await act(async () => void currentStore.dispatch(setIsConnected(true)));
  expect(shownTexts()).toEqual(['Countdown', 'SOS']);
});

test('a view that fails takes nothing else with it', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const Broken = () => {
    throw new Error('planted');
  };
  overlayRegistry.fill([
    { place: 'cover', isShown: always, load: () => Promise.resolve(Broken) },
    { place: 'cover', isShown: always, load: view('Countdown') },
  ]);
  render(<AreaOverlays place="cover" />);
  await act(async () => undefined);
  expect(shownTexts()).toEqual(['Countdown']);
  jest.restoreAllMocks();
});
