import type { ScreenTable } from '../navigation/ScreenEntry';

/** Screens that belong to no area. */
export const coreScreens: ScreenTable = {
  Offline: { load: () => import('../../components/common/Offline').then(({ Offline }) => Offline) },
  ViewView: { load: () => import('../../components/common/ViewFile').then(({ ViewFile }) => ViewFile) },
  LanguageCode: {
    load: () => import('../../localization/LanguageCodeScreen').then((module) => module.LanguageCodeScreen),
  },
};
