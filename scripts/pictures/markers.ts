import { Colors } from '../../app/components/styles/Colors';
import { SeverityColors } from '../../app/dashboard/shared/EventIcons';
import { glyph } from './glyph';
import type { Scene } from './illustrations';
import { circle, line, pin, shape, tone } from './shapes';

/** The balloon under an event's icon, 132 by 148; the map draws it at about a quarter of this size. */
const balloon = (colour = ''): string =>
  shape('M66 146L40 118H92Z', colour) +
  circle(66, 66, 62, colour) +
  `<circle cx="66" cy="66" r="57" fill="none" stroke="${tone.white}" stroke-width="4" opacity="0.55"/>`;

const { unrated, low, moderate, medium, high, extreme } = SeverityColors;

const balloonColours: Readonly<Record<string, string | undefined>> = {
  unrated,
  low,
  moderate,
  medium,
  high,
  extreme,
  travel: Colors.primary,
  blueMarker: Colors.primary,
  whiteMarker: tone.white,
};

const warning =
  shape('M16 2.500L30.500 28.500H1.500Z', tone.white) +
  shape('M16 6.500L27 26.500H5Z', tone.red) +
  line('M16 13.500V19.500', tone.white, 2.6) +
  circle(16, 23.2, 1.5, tone.white);

const place = pin(tone.white) + `<g transform="translate(2.400 2) scale(0.88)">${pin(tone.red)}</g>`;

/** What lies on the map under and beside the icons of events. */
export const mapMarkers: Readonly<Record<string, Scene>> = {
  ...Object.fromEntries(
    Object.entries(balloonColours).map(([name, colour]) => [name, [132, 148, balloon(colour)] as const]),
  ),
  warningSign: [32, 32, warning],
  placeMarker: [120, 156, `<g transform="scale(3)">${place}</g>`],
};

const onPin = (icon: string, colour: string): string =>
  pin(colour, circle(20, 20, 13, tone.white) + glyph(icon, { x: 10.5, y: 10.5, size: 19, colour }));

/** Small pictures that are more than one icon. */
export const composedIcons: Readonly<Record<string, Scene>> = {
  CheckedInPin: [40, 52, onPin('check-bold', Colors.passwordValid)],
  SentrelPinIcon: [40, 52, onPin('exclamation-thick', Colors.entryError)],
  HomeIcon: [30, 40, glyph('home', { y: 5, size: 30, colour: Colors.primary })],
  Input_Menu_Disclosure: [24, 48, glyph('chevron-down', { y: 12, colour: Colors.entryPlaceHolder })],
};
