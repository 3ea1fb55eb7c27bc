import type { ScreenEntry, ScreenTable } from './ScreenEntry';
import type { ScreenName } from './screenNames';

const screens: ScreenTable = {};

/** The screens of all areas by route name. The start-up fills it before the first navigator is drawn. */
export const screenRegistry = {
  fill: (table: ScreenTable): void => void Object.assign(screens, table),
  find: (name: ScreenName): ScreenEntry | undefined => screens[name],
};
