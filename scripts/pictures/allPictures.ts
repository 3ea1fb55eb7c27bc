import { launcherSign, logo, mark, menuSign, splash, statusSign } from './brands';
import { eventIcons } from './events.data';
import { eventGlyph, glyph } from './glyph';
import { icons } from './icons.data';
import { illustrations, type Scene } from './illustrations';
import { composedIcons, mapMarkers } from './markers';
import { everyDensity, type Picture } from './Picture';

const images = 'app/assets/images';
const once = [1] as const;

const fromScenes = (
  folder: string,
  scenes: Readonly<Record<string, Scene>>,
  densities = everyDensity as Picture['densities'],
): Picture[] =>
  Object.entries(scenes).map(([name, [width, height, drawing]]) => ({
    file: `${folder}/${name}`,
    width,
    height,
    drawing,
    densities,
  }));

const plainIcons: Record<string, Scene> = Object.fromEntries(
  Object.entries(icons).map(([name, [icon, size, colour, turn]]) => [
    name,
    [size, size, glyph(icon, { size, colour, turn })],
  ]),
);

const eventPictures: Record<string, Scene> = Object.fromEntries(
  Object.entries(eventIcons).map(([name, icon]) => [name, [80, 80, eventGlyph(icon)]]),
);

const logos: Record<string, Scene> = {
  HalvernLoginLogo: [216, 60, logo('halvern')],
  ArdenixLoginLogo: [216, 60, logo('ardenix')],
  FaroviaLoginLogo: [216, 60, logo('farovia')],
  QarnLoginLogo: [170, 60, logo('qarn')],
  HalvernCardIcon: [24, 24, menuSign('halvern')],
  DrawerLogoHalvern: [24, 24, menuSign('halvern')],
  DrawerLogoArdenix: [24, 24, menuSign('ardenix')],
  DrawerLogoFarovia: [24, 24, menuSign('farovia')],
};

/** What the phone shows outside the application: app.config.ts names these files. */
const launcherPictures = (['halvern', 'ardenix', 'farovia'] as const).flatMap((name) =>
  fromScenes(
    `app/assets/brands/${name}`,
    {
      icon: [1024, 1024, `<g transform="scale(10.24)">${mark(name, 0)}</g>`],
      'adaptive-icon': [1024, 1024, launcherSign(name)],
      'notification-icon': [96, 96, statusSign(name)],
      splash: [880, 880, splash(name)],
    },
    once,
  ),
);

export const allPictures = (): Picture[] => [
  ...fromScenes(images, { ...plainIcons, ...composedIcons, ...logos, ...illustrations }),
  // The map draws these at about a quarter of their size, so one density is sharp everywhere.
  ...fromScenes(`${images}/ardenixEvents/icons`, eventPictures, once),
  ...fromScenes(`${images}/ardenixEvents/markers`, mapMarkers, once),
  ...launcherPictures,
];
