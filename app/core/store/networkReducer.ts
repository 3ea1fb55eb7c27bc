import { createReducer, makeActionCreator } from './createReducer';

export interface NetworkState {
  /** As last reported; unset until the first report, null when the phone can't tell. */
  isConnected?: boolean | null;
}

const initialState: NetworkState = { isConnected: undefined };

export interface NetworkActions {
  IS_CONNECTED: { isConnected: boolean | null };
}

const action = makeActionCreator<NetworkActions>();

export const setIsConnected = action('IS_CONNECTED', 'isConnected');

export const networkReducer = createReducer<NetworkState, NetworkActions>(initialState)({
  IS_CONNECTED: (state, { isConnected }) => ({ ...state, isConnected }),
});
