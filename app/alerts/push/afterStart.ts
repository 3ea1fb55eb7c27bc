import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';

const firstScreens: readonly string[] = ['', screenNames.LoadingScreen];

/** The start-up still chooses the first screen: what opens now would be thrown away. */
export const isStarting = (): boolean => firstScreens.includes(navigation.currentScreen);

/** Runs at once, or as soon as the first screen is there. */
export const afterStart = (action: () => void): void => {
  if (!isStarting()) return action();
  const onScreen = (name: string): void => {
    if (firstScreens.includes(name)) return;
    navigation.unsubscribe(onScreen);
    setTimeout(action);
  };
  return navigation.subscribe(onScreen);
};
