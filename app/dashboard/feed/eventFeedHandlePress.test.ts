import { openNavigator } from '../../../test/navigator';
import { navigation } from '../../core/navigation/navigation';
import type { FeedEvent } from '../../map/types';
import { joinFeatures } from '../../start/joinFeatures';
import { eventFeedHandlePress } from './eventFeedHandlePress';

const now = new Date('2026-12-20T12:00:00Z');
const [past, future] = ['2026-12-20T11:59:59', '2026-12-20T12:01:00'];
const seconds = now.getTime() / 1000;

const press = (eventData: Partial<FeedEvent> | undefined, isMapAlertsOn = false) => {
  const { dispatch, getState } = joinFeatures();
  const screens = openNavigator();
  const event = eventData && { detailKey: 'e1', id: 'e1', ...eventData };
  eventFeedHandlePress({ navigation, dispatch, eventData: event, isMapAlertsOn });
  const { mapReducer: map, modalReducer: modal } = getState();
  return {
    moves: screens.map(({ screen }) => screen),
    selected: map.eventDetails,
    dialog: modal.uiModalConfig.title,
  };
};

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

const [none, nothing] = [undefined, {}];

it.each<[string, Partial<FeedEvent> | undefined, string[], object, string | undefined]>([
  ['nothing', undefined, ['back'], nothing, none],
  ['a mock event', { alertType: 'ArdenixGeneral', isMock: true }, [], nothing, none],
  [
    'a community event',
    { alertType: 'ArdenixGeneral', expireTimeLocal: future },
    ['ArdenixMap'],
    { id: 'e1' },
    none,
  ],
  [
    'one that is over',
    { alertType: 'ArdenixGeneral', expireTimeLocal: past },
    ['back'],
    nothing,
    'Event Unavailable',
  ],
  ['weather without an end', { alertType: 'WeatherGeneral' }, ['ArdenixMap'], { id: 'e1' }, none],
  [
    'weather that is over',
    { alertType: 'WeatherGeneral', expireTimeLocal: past },
    ['back'],
    nothing,
    'Weather Event Unavailable',
  ],
  [
    'an emergency that is over',
    { alertType: 'ArdenixEmergency', expireTimeLocal: past },
    ['back'],
    nothing,
    'Event Unavailable',
  ],
  ['an alert of the organisation', { alertType: 'HalvernAlert' }, ['AlertDetail'], nothing, none],
  [
    'a report',
    { isRIEvent: true, expireTimeLocal: seconds + 60, coordinates: [1, 2] },
    ['ArdenixMap'],
    { centerPoint: [1, 2], zoomLevel: 10 },
    none,
  ],
  [
    'a report that is over',
    { isRIEvent: true, expireTimeLocal: seconds - 60 },
    ['back'],
    nothing,
    'Event Unavailable',
  ],
])('opens %s', (_case, event, moves, selected, dialog) => {
  const result = press(event);
  expect(result).toMatchObject({ moves, selected });
  expect(result.dialog).toBe(dialog);
});
