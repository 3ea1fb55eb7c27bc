import { act, renderHook } from '@testing-library/react-native';

import { WithStore } from '../../../test/render';
import { PanelMotion } from '../../components/sheets/PanelMotion';
import type { AppAction } from '../../core/store/createReducer';
import type { LngLat } from '../../core/utils/geodesy';
import type { CameraHandle } from '../../platform/views/MapView.types';
import { addSelectedCountry } from '../../risk-intelligence/shared/riskLineReducer';
import { joinFeatures } from '../../start/joinFeatures';
import { setShowItineraryDetails } from '../../travel/shared/travelRIReducer';
import { selectEventDetails } from '../shared/mapReducer';
import { useFlightToPerson, useFlightToSelection, useMapCamera } from './useMapCamera';

const london: LngLat = [-0.1, 51.5];
const paris: LngLat = [2.3, 48.8];

/** A map that opens before the phone knows where it is. */
const openMap = (...actions: AppAction[]) => {
  const { dispatch } = joinFeatures();
  actions.forEach((action) => dispatch(action));
  const fly = jest.fn();
  const map = renderHook(({ at }: { at?: LngLat }) => useFlightToPerson(fly, at, false), {
    wrapper: WithStore,
    initialProps: {},
  });
  return { fly, find: (at: LngLat) => map.rerender({ at }), move: () => map.result.current() };
};

it('goes to the person once their position is found', () => {
  const { fly, find } = openMap();
  find(london);
  find(paris);
  expect(fly).toHaveBeenCalledTimes(1);
});

it.each<[string, AppAction]>([
  ['an event', selectEventDetails({ detailKey: 'flood' })],
  ['a searched country', addSelectedCountry({ name: 'Mali', code: 'ml' })],
  ['a trip', setShowItineraryDetails(true)],
])('leaves a person who looks at %s there', (_case, action) => {
  const { fly, find } = openMap(action);
  find(london);
  expect(fly).not.toHaveBeenCalled();
});

it('leaves a person who has moved the map there', () => {
  const { fly, find, move } = openMap();
  move();
  find(london);
  expect(fly).not.toHaveBeenCalled();
});

it('keeps what it shows in sight when the panel comes up, until the person moves the map', () => {
  joinFeatures();
  const panel = new PanelMotion(0);
  const flyTo = jest.fn<void, Parameters<CameraHandle['flyTo']>>();
  const { result } = renderHook(() => useMapCamera({ position: london, panel, hasTrips: false }), {
    wrapper: WithStore,
  });
  act(() => result.current.onCamera({ flyTo, fitBox: jest.fn() }));
  act(() => panel.moveTo(300));
  act(() => panel.moveTo(400));
  const [lower, lowest] = flyTo.mock.calls.map(([{ center }]) => center[1]);
  expect(lower).toBeLessThan(london[1]);
  expect(lowest).toBeLessThan(lower ?? NaN);
  result.current.stay();
  act(() => panel.moveTo(500));
  expect(flyTo).toHaveBeenCalledTimes(2);
});

it('goes on when the outline of a place tells how closely to look', () => {
  const { dispatch } = joinFeatures();
  const fly = jest.fn();
  renderHook(() => useFlightToSelection({ fly, stay: jest.fn() }, true), { wrapper: WithStore });
  for (const zoomLevel of [10, 8, 8])
    act(() => void dispatch(selectEventDetails({ id: 'countryPolygon', centerPoint: paris, zoomLevel })));
  expect(fly).toHaveBeenCalledTimes(2);
});

it('flies to the next event after a second tap on the open one', () => {
  const { dispatch } = joinFeatures();
  const [fly, toOpen] = [jest.fn(), jest.fn()];
  const { result } = renderHook(() => useFlightToSelection({ fly, stay: jest.fn() }, true), {
    wrapper: WithStore,
  });
  const tap = () =>
    act(() => {
      result.current('flood', toOpen);
      dispatch(selectEventDetails({ detailKey: 'flood', centerPoint: paris, zoomLevel: 10 }));
    });
  tap();
  tap();
  expect(fly.mock.calls).toEqual([[toOpen]]);
  act(() => void dispatch(selectEventDetails({ detailKey: 'fire', centerPoint: london, zoomLevel: 10 })));
  expect(fly).toHaveBeenCalledTimes(2);
  expect(fly).not.toHaveBeenLastCalledWith(toOpen);
});
