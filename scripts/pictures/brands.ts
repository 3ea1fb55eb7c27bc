import { Colors } from '../../app/components/styles/Colors';
import { box, line, moved, shape } from './shapes';

interface BrandLook {
  word: string;
  /** From the upper left to the lower right of the mark. */
  colours: readonly [string, string];
  /** The sign inside the mark, on 100 by 100, in the given colour. */
  sign: (colour: string) => string;
}

/** An H whose crossbar is a signal on its way up. */
const halvern = (colour: string): string =>
  box([24, 22, 12, 56], colour, 6) +
  box([64, 22, 12, 56], colour, 6) +
  line('M40 62C44 52 56 52 60 62M40 47C44 37 56 37 60 47', colour, 6.5);

/** A curled horn, which is also a Q. */
const qarn = (colour: string): string =>
  `<path fill="${colour}" fill-rule="evenodd" d="M48 20a28 28 0 1 1 0 56a28 28 0 1 1 0-56ZM54 25a18 18 0 1 0 0 36a18 18 0 1 0 0-36Z"/>` +
  line('M58 60L76 78', colour, 10);

/** Two slopes that make an A, with the path between them. */
const ardenix = (colour: string): string =>
  shape('M50 20L82 78H66L50 47L34 78H18Z', colour) + shape('M50 58L60.500 78H39.500Z', colour);

/** A lighthouse with its beams. */
const farovia = (colour: string): string =>
  shape('M43 44H57L62 80H38Z', colour) +
  box([41, 27, 18, 13], colour, 3) +
  shape('M42 24L50 16L58 24Z', colour) +
  shape('M37 29V38L16 45V22ZM63 29V38L84 45V22Z', colour);

export const brandLooks = {
  halvern: { word: 'Halvern', colours: ['#2F659F', '#213D60'], sign: halvern },
  ardenix: { word: 'Ardenix', colours: ['#1C9A94', '#0F6466'], sign: ardenix },
  farovia: { word: 'Farovia', colours: ['#3F86C4', '#244F7D'], sign: farovia },
  qarn: { word: 'Qarn', colours: ['#D9822B', '#A34A1F'], sign: qarn },
} as const satisfies Record<string, BrandLook>;

export type BrandLookName = keyof typeof brandLooks;

const gradient = (id: string, [from, to]: readonly [string, string]): string =>
  `<linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

/** The sign on its coloured ground, 100 by 100; radius 0 fills the square. */
export const mark = (name: BrandLookName, radius = 24): string => {
  const { colours, sign } = brandLooks[name];
  return gradient(name, colours) + box([0, 0, 100, 100], `url(#${name})`, radius) + sign('#FFFFFF');
};

const word = (name: BrandLookName, size: number, place: string): string =>
  `<text ${place} font-family="Lato" font-weight="700" font-size="${size}" letter-spacing="${size / 50}" ` +
  `fill="${brandLooks[name].colours[1]}">${brandLooks[name].word}</text>`;

/** The mark with the name beside it, 216 by 60. */
export const logo = (name: BrandLookName): string =>
  moved(4, 2, mark(name), 0.56) + word(name, 37, 'x="72" y="43.5"');

/** The mark above the name, for the first second of the application; 880 by 880, all within a circle. */
export const splash = (name: BrandLookName): string =>
  moved(270, 180, mark(name), 3.4) + word(name, 110, 'x="440" y="660" text-anchor="middle"');

/** The sign alone in the part of the launcher's icon that no phone cuts off; 1024 by 1024. */
export const launcherSign = (name: BrandLookName): string =>
  moved(212, 212, brandLooks[name].sign('#FFFFFF'), 6);

/** For the status bar; 96 by 96. */
export const statusSign = (name: BrandLookName): string =>
  moved(-9, -9, brandLooks[name].sign('#FFFFFF'), 1.14);

/** The sign for the dark ground of menus and card titles; 24 by 24. */
export const menuSign = (name: BrandLookName): string =>
  moved(-3, -3, brandLooks[name].sign(Colors.headerTextColor), 0.3);
