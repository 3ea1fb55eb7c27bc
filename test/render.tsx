import { render as renderAlone } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { Provider } from 'react-redux';

import { currentStore } from '../app/core/store/currentStore';

export const WithStore = ({ children }: PropsWithChildren) => (
  <Provider store={currentStore as unknown as Parameters<typeof Provider>[0]['store']}>{children}</Provider>
);

/** Draws something with the store of `startApp()`; without requests `joinFeatures()` makes one, too. */
export const render = (element: ReactElement) => renderAlone(element, { wrapper: WithStore });
