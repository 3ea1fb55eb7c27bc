type Step = () => unknown;

const begun = new Set<Step>();
const ends = new Set<Step>();

/** What the application follows for as long as its process lives, and how to end it: each test begins without. */
export const followers = {
  /** Android may close the screens alone. The next start finds everything running, and begins nothing twice. */
  begin: (...all: Step[]): void => {
    for (const follow of all) {
      if (begun.has(follow)) continue;
      begun.add(follow);
      follow();
    }
  },
  add: (...endings: Step[]): void => endings.forEach((end) => ends.add(end)),
  repeat: (work: () => void, pauseMs: number): void => {
    const timer = setInterval(work, pauseMs);
    ends.add(() => clearInterval(timer));
  },
  endAll: (): void => {
    ends.forEach((end) => end());
    ends.clear();
    begun.clear();
  },
};
