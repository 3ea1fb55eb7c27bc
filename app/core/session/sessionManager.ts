type SessionListener = (mayBeTimedOut: boolean) => void;

let mayBeTimedOut = false;
let isProcessing = false;
let listner: SessionListener = () => undefined;

/** Remembers that some request met a 401, and lets one listener decide what follows. */
export const sessionManager = {
  get maybeTimedOut(): boolean {
    return mayBeTimedOut;
  },
  setMaybeTimedOut: (value = true): void => {
    mayBeTimedOut = value;
    if (value && !isProcessing) listner(value);
  },
  /** While the listener is at work, further reports only set the mark. */
  setIsProcessing: (value = true): void => {
    isProcessing = value;
  },
  registerListner: (operation: SessionListener): void => {
    listner = operation;
  },
};
