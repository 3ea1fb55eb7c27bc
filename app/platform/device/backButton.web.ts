import type { BackButton } from './backButton.types';

const mark = 'phone';

/** A browser heeds only a step that was added while somebody used the page: the others it skips on the way back. */
const addStep = (): void => {
  if (history.state !== mark) history.pushState(mark, '');
};

const returnToStep = (): void => {
  if (history.state !== mark) history.forward();
};

/** The browser's way back is the phone's button: it would leave the page, and the application with it. */
export const backButton: BackButton = {
  hold: () => {
    window.addEventListener('pointerup', addStep);
    window.addEventListener('keydown', addStep);
    window.addEventListener('popstate', returnToStep);
    return () => {
      window.removeEventListener('pointerup', addStep);
      window.removeEventListener('keydown', addStep);
      window.removeEventListener('popstate', returnToStep);
    };
  },
};
