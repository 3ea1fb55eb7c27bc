import { untilState } from '../../core/store/untilState';

const patienceMs = 1000;

/** Helpers in a panic should know where to go, but nothing waits for that: a late report goes out behind the panic. */
export const untilPlaceIsKnown = (): Promise<void> =>
  untilState(
    ({ sentReducer }) =>
      !sentReducer.mine.some(({ kind, content }) => kind === 'panicPlace' && !content.place),
    patienceMs,
  );
