import { useAppSelector } from '../../core/store/useAppSelector';

/** Whether the phone has reported that it has no network; while it can't tell, a request finds out. */
export const useIsOffline = (): boolean =>
  useAppSelector((state) => state.networkReducer.isConnected === false);
