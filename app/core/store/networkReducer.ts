import { createReducer, makeActionCreator } from './createReducer';

export interface NetworkState {
  /** As last reported; unset until the first report, null when the phone can't tell. */
  isConnected?: boolean | null;
}

const initialState: NetworkState = { isConnected: undefined };

export const setIsConnected = makeActionCreator<[isConnected: boolean | null]>('IS_CONNECTED', 'isConnected');

export const networkReducer = createReducer(initialState, {
  IS_CONNECTED: (state, { isConnected }: { isConnected: boolean | null }) => ({ ...state, isConnected }),
});
