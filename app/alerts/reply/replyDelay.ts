let timer: ReturnType<typeof setTimeout> | undefined;

const cancel = (): void => {
  clearTimeout(timer);
  timer = undefined;
};

/** The next step of an answer, held back so that the dialog before it is gone. There is never more than one. */
export const replyDelay = {
  run: (milliseconds: number, step: () => void): void => {
    cancel();
    timer = setTimeout(() => {
      timer = undefined;
      step();
    }, milliseconds);
  },
  cancel,
  get isPending(): boolean {
    return timer !== undefined;
  },
};
