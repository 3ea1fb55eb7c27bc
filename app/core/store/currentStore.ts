import type { Store } from 'redux';

import type { AppDispatch, RootState } from './types';

type AppStore = Pick<Store<RootState>, 'getState' | 'subscribe'> & { dispatch: AppDispatch };

let store: AppStore | undefined;

const filledStore = (): AppStore => {
  if (!store) throw new Error('The store is not there yet');
  return store;
};

/** The one store, for code that no screen and no asynchronous action calls. The start-up fills it. */
export const currentStore = {
  fill: (value: AppStore): void => {
    store = value;
  },
  get dispatch(): AppDispatch {
    return filledStore().dispatch;
  },
  getState: (): RootState => filledStore().getState(),
  subscribe: (listener: () => void): (() => void) => filledStore().subscribe(listener),
};
