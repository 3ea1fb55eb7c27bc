import { untilState } from '../../core/store/untilState';

const patienceMs = 1000;

/** Whoever comes to help in a panic should know where; but nobody waits for it: a late report goes out behind the panic. */
export const untilPlaceIsKnown = (): Promise<void> =>
  untilState(
    ({ sentReducer }) =>
      !sentReducer.mine.some(({ kind, content }) => kind === 'panicPlace' && !content.place),
    patienceMs,
  );
