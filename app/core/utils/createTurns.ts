/** Each call outdates the ones before it. It returns the test whether it is still the newest. */
export const createTurns = () => {
  let newest = 0;
  return (): (() => boolean) => {
    newest += 1;
    const own = newest;
    return () => own === newest;
  };
};
