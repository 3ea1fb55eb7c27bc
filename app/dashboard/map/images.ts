import type { ImageSourcePropType } from 'react-native';

import { EventCardIcons, type EventIconEntry, EventIcons, EventIconsNew } from '../shared/EventIcons';
import { EventMarkers } from '../shared/SeverityColors';

/** The stops of an itinerary. */
const stops: EventIconEntry[] = [
  { name: 'hotel', path: 'Work' },
  { name: 'airport', path: 'Airport' },
];

const rows = [...Object.values(EventMarkers), ...Object.values(EventIconsNew), ...EventIcons, ...stops];

/** Every picture that a layer or a feature of the map names, by that name. */
export const images = Object.freeze(
  Object.fromEntries(rows.map(({ name, path }) => [name, EventCardIcons[path]])),
) as Readonly<Record<string, ImageSourcePropType>>;
