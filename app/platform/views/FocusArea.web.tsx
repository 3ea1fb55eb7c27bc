import { useEffect, useId, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import type { FocusArea as PlatformFocusArea } from './FocusArea.types';

const focus = (element: HTMLElement): void => element.focus({ preventScroll: true });

/** The place where reading begins. It takes the focus without a ring, and not by the Tab key. */
const findStart = (area: HTMLElement): HTMLElement => {
  const start = area.querySelector<HTMLElement>('h1, h2, h3, [role="heading"]') ?? area;
  start.tabIndex = -1;
  start.style.outline = 'none';
  return start;
};

const openDialog = (area: HTMLElement, titleId: string): void => {
  const start = findStart(area);
  if (start !== area && !area.ariaLabel) {
    start.id ||= titleId;
    area.setAttribute('aria-labelledby', start.id);
  }
  if (!area.contains(document.activeElement)) focus(start);
};

const useEscape = (onEscape?: () => void): void =>
  useEffect(() => {
    if (!onEscape) return undefined;
    const listen = (event: KeyboardEvent) => {
      if (event.key === 'Escape') onEscape();
    };
    // A text field keeps its keys to itself: they are heard before they reach it.
    document.addEventListener('keydown', listen, true);
    return () => document.removeEventListener('keydown', listen, true);
  }, [onEscape]);

export const FocusArea: PlatformFocusArea = ({ isClosed = false, isDialog, label, onEscape, ...view }) => {
  const area = useRef<View>(null);
  const hadFocus = useRef<HTMLElement>(undefined);
  const titleId = useId();
  useEscape(isClosed ? undefined : onEscape);
  useLayoutEffect(() => {
    const element = area.current as unknown as HTMLElement;
    const active = document.activeElement as HTMLElement | null;
    if (isClosed && active && element.contains(active)) hadFocus.current = active;
    element.inert = isClosed;
    if (isClosed) return;
    if (hadFocus.current?.isConnected) focus(hadFocus.current);
    else if (isDialog) openDialog(element, titleId);
    hadFocus.current = undefined;
  }, [isClosed, isDialog, titleId]);
  const dialog = isDialog && ({ role: 'dialog', 'aria-modal': true, 'aria-label': label } as const);
  return <View {...view} {...dialog} aria-hidden={isClosed || undefined} ref={area} />;
};
