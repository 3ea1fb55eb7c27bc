import { Offline } from '../../components/common/Offline';
import type { ScreenTable } from '../navigation/ScreenEntry';

/** Screens that belong to no area. */
export const coreScreens: ScreenTable = {
  // Without a network nothing could be fetched for it.
  Offline: { component: Offline },
  ViewView: { load: () => import('../../components/common/ViewFile').then(({ ViewFile }) => ViewFile) },
  LanguageCode: {
    load: () => import('../../localization/LanguageCodeScreen').then((module) => module.LanguageCodeScreen),
  },
};
