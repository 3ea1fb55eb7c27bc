import { navigation } from '../../core/navigation/navigation';
import { type ScreenName, screenNames } from '../../core/navigation/screenNames';
import type { ScreenToNavigate } from '../types';

/** Leads a signed-in person from a portal's page back to the screen that has sent them there, above home. */
export const goBackTo = ({ screenName, props }: ScreenToNavigate, more?: object): void => {
  navigation.navigate(screenNames.Dashboard);
  if (screenName !== screenNames.Dashboard)
    navigation.navigate(screenName as ScreenName, { ...props, ...more });
};
