import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { TextKey } from '../../localization/types';

interface Door {
  automationId: string;
  text: TextKey;
  open: () => void;
}

/** Screens to which nothing but the developer menu leads, each in one line. */
export const doors: readonly Door[] = [
  {
    automationId: 'ArdenixHubMenu',
    text: 'developerHubMenuTitle',
    open: () => navigation.navigate(screenNames.ArdenixHubMenu),
  },
  {
    automationId: 'ArdenixLogin',
    text: 'ardenixSigninText',
    open: () => navigation.navigate(screenNames.ArdenixSignin),
  },
];
