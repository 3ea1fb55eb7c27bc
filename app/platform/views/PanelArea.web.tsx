import { useEffect, useEffectEvent, useRef } from 'react';
import { View, type ViewStyle } from 'react-native';

import type { PanelArea as PlatformArea } from './PanelArea.types';

const linePoints = 16;
const dragPoints = 5;

/** A list inside the panel keeps the wheel for as long as it can scroll itself. */
const scrollsItself = (event: WheelEvent, area: HTMLElement): boolean => {
  for (let element = event.target as HTMLElement | null; element && element !== area;) {
    const room = element.scrollHeight - element.clientHeight;
    const isScroller = room > 0 && /auto|scroll/.test(getComputedStyle(element).overflowY);
    if (isScroller && (event.deltaY > 0 ? element.scrollTop < room : element.scrollTop > 0)) return true;
    element = element.parentElement;
  }
  return false;
};

/** As with a finger, all moves belong to what was touched: a quick mouse is over the map before the panel follows. */
const keepMouse = (area: HTMLElement, signal: AbortSignal): void => {
  const keep = ({ target, pointerId, pointerType }: PointerEvent) => {
    if (pointerType === 'mouse') (target as Element).setPointerCapture(pointerId);
  };
  area.addEventListener('pointerdown', keep, { signal });
};

/** The browser takes the end of a drag with the mouse for a click on what was touched first. */
const ignoreClickAfterDrag = (area: HTMLElement, signal: AbortSignal): void => {
  let start = 0;
  area.addEventListener('mousedown', ({ clientY }) => (start = clientY), { capture: true, signal });
  const stop = (event: MouseEvent) => {
    // A press of a key counts as a click, too, at no place.
    if (event.detail === 0) return;
    const control = (event.target as Element).closest('[tabindex]');
    const hasLeft = !control?.contains(document.elementFromPoint(event.clientX, event.clientY));
    if (hasLeft || Math.abs(event.clientY - start) > dragPoints) event.stopPropagation();
  };
  area.addEventListener('click', stop, { capture: true, signal });
};

export const PanelArea: PlatformArea = ({ onWheelTurned, onFocusMoved, style, ...view }) => {
  const ref = useRef<View>(null);
  const turn = useEffectEvent(onWheelTurned);
  const reveal = useEffectEvent(onFocusMoved);
  useEffect(() => {
    const area = ref.current as unknown as HTMLElement;
    const listeners = new AbortController();
    const { signal } = listeners;
    // The panel is drawn once and then only moved.
    (area.firstElementChild as HTMLElement).style.willChange = 'transform';
    const onWheel = (event: WheelEvent) => {
      if (!event.ctrlKey && !scrollsItself(event, area))
        turn(event.deltaY * (event.deltaMode ? linePoints : 1));
    };
    const onFocus = ({ target }: FocusEvent) => {
      if (!(target instanceof HTMLElement) || !target.matches(':focus-visible')) return;
      const [own, control] = [area.getBoundingClientRect(), target.getBoundingClientRect()];
      reveal({ top: control.top - own.top, bottom: control.bottom - own.top });
    };
    area.addEventListener('wheel', onWheel, { passive: true, signal });
    area.addEventListener('focusin', onFocus, { signal });
    keepMouse(area, signal);
    ignoreClickAfterDrag(area, signal);
    return () => listeners.abort();
  }, []);
  return <View {...view} ref={ref} style={[style, ownStyle]} />;
};

const ownStyle = {
  // Else the browser takes a quick pull for its own scrolling, and tells hardly any of its moves.
  touchAction: 'pinch-zoom',
  // Else the browser scrolls the area by itself to a control that takes the focus below its edge.
  overflow: 'clip',
  // Else a drag with the mouse marks the texts on its way.
  userSelect: 'none',
} as unknown as ViewStyle;
