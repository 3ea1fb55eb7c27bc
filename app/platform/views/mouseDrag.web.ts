import type { MouseDrag } from './mouseDrag.types';

const tremor = 4;

/** The browser takes the release for a press on what lies under the mouse. */
const swallowPress = (): void => {
  const swallow = (event: MouseEvent) => event.stopPropagation();
  window.addEventListener('click', swallow, true);
  setTimeout(() => window.removeEventListener('click', swallow, true));
};

const enable: MouseDrag['enable'] = (list, onBegin) => {
  const element = list.getScrollableNode() as HTMLElement;
  const begin = ({ clientY: from }: MouseEvent): void => {
    const { scrollTop } = element;
    let hasMoved = false;
    const move = ({ clientY }: MouseEvent): void => {
      if (!hasMoved && Math.abs(clientY - from) < tremor) return;
      if (!hasMoved) onBegin();
      hasMoved = true;
      element.scrollTop = scrollTop + from - clientY;
    };
    const end = (): void => {
      window.removeEventListener('mousemove', move);
      if (hasMoved) swallowPress();
    };
    window.addEventListener('mousemove', move);
    window.addEventListener('mouseup', end, { once: true });
  };
  element.addEventListener('mousedown', begin);
  return () => element.removeEventListener('mousedown', begin);
};

export const mouseDrag: MouseDrag = { enable };
