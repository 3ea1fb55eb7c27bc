type End = () => unknown;

const ends = new Set<End>();

/** What the application follows for as long as its process lives, and how to end it: each test begins without. */
export const followers = {
  add: (...begun: End[]): void => begun.forEach((end) => ends.add(end)),
  repeat: (work: () => void, pauseMs: number): void => {
    const timer = setInterval(work, pauseMs);
    ends.add(() => clearInterval(timer));
  },
  endAll: (): void => {
    ends.forEach((end) => end());
    ends.clear();
  },
};
