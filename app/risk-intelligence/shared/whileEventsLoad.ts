import type { AppThunk } from '../../core/store/types';
import { setEventsLoader } from './eventsRIReducer';

let running = 0;

/** Several loads share the flag: it is on until the last of them has ended. */
export const whileEventsLoad =
  (load: () => Promise<void>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    running += 1;
    dispatch(setEventsLoader(true));
    try {
      await load();
    } finally {
      running -= 1;
      if (running === 0) dispatch(setEventsLoader(false));
    }
  };
