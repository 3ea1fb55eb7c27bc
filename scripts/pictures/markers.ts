import { Colors } from '../../app/components/styles/Colors';
import { SeverityColors } from '../../app/map/markers/SeverityColors';
import { glyph } from './glyph';
import type { Scene } from './illustrations';
import { circle, line, pin, shape, tone } from './shapes';

const { unrated, low, moderate, medium, high, extreme } = SeverityColors;

const centre = 66;

/** A shape with so many corners around the middle; every other one lies deeper if told so. */
const corners = (count: number, reach: number, turn: number, deep = reach): string =>
  Array.from({ length: count }, (_, index) => {
    const angle = ((index / count) * 360 + turn) * (Math.PI / 180);
    const distance = index % 2 ? deep : reach;
    return [Math.sin(angle), -Math.cos(angle)].map((part) => (centre + distance * part).toFixed(1)).join(' ');
  }).join('L');

const polygon = (points: string): string => `M${points}Z`;
const round = 'M66 8A58 58 0 1 1 65.9 8Z';

/** For people who can't tell the colours, outlines tell the severities: the worse, the more pointed. */
const balloons: Readonly<Record<string, readonly [outline: string, colour?: string]>> = {
  unrated: [round, unrated],
  low: ['M18 14H114V118H18Z', low],
  moderate: [polygon(corners(6, 60, 30)), moderate],
  medium: [polygon(corners(5, 62, 0)), medium],
  high: [polygon(corners(4, 64, 0)), high],
  extreme: [polygon(corners(16, 64, 0, 50)), extreme],
  travel: [round, Colors.primary],
  blueMarker: [round, Colors.primary],
  whiteMarker: [round, tone.white],
};

/** What lies under an event's icon, 132 by 148; the map draws it at about a quarter of this size. */
const balloon = (outline: string, colour = ''): string => {
  const edge = (width: number, stroke: string) =>
    `stroke="${stroke}" stroke-width="${width}" stroke-linejoin="round"`;
  const tip = 'M66 144L44 108H88Z';
  return (
    `<path d="${outline}${tip}" fill="${tone.white}" ${edge(8, tone.white)}/>` +
    `<path d="${outline}${tip}" fill="${colour}" ${edge(2, colour)}/>`
  );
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
    Object.entries(balloons).map(([name, shape]) => [name, [132, 148, balloon(...shape)] as const]),
  ),
  warningSign: [32, 32, warning],
  person: [
    120,
    120,
    circle(60, 60, 59, '#B9C0CA') + circle(60, 60, 56, tone.white) + circle(60, 60, 39, '#4284F4'),
  ],
  placeMarker: [120, 156, `<g transform="scale(3)">${place}</g>`],
};

const onPin = (icon: string, colour: string): string =>
  pin(colour, circle(20, 20, 13, tone.white) + glyph(icon, { x: 10.5, y: 10.5, size: 19, colour }));

/** Small pictures that are more than one icon. */
export const composedIcons: Readonly<Record<string, Scene>> = {
  PlacePin: [40, 52, pin(Colors.primary, circle(20, 20, 8, tone.white))],
  CheckedInPin: [40, 52, onPin('check-bold', Colors.passwordValid)],
  SentrelPinIcon: [40, 52, onPin('exclamation-thick', Colors.entryError)],
  HomeIcon: [30, 40, glyph('home', { y: 5, size: 30, colour: Colors.primary })],
  Input_Menu_Disclosure: [24, 48, glyph('chevron-down', { y: 12, colour: Colors.entryPlaceHolder })],
};
