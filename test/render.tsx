import { render as renderAlone } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { Provider } from 'react-redux';

import { navigation } from '../app/core/navigation/navigation';
import type { ScreenNavigation } from '../app/core/navigation/ScreenEntry';
import { currentStore } from '../app/core/store/currentStore';

export const WithStore = ({ children }: PropsWithChildren) => (
  <Provider store={currentStore as unknown as Parameters<typeof Provider>[0]['store']}>{children}</Provider>
);

/** Draws something with the store of `startApp()`; without requests `joinFeatures()` makes one, too. */
export const render = (element: ReactElement) => renderAlone(element, { wrapper: WithStore });

/** What a screen gets that is drawn without its navigator. */
export const screenNavigation: ScreenNavigation = Object.assign(Object.create(navigation), {
  addListener: () => () => undefined,
});
