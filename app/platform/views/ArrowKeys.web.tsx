import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import type { ArrowKeys as PlatformArrowKeys, ArrowKeysMember } from './ArrowKeys.types';

export const arrowKeysMember: ArrowKeysMember = { tabIndex: -1 };

const findMembers = (area: HTMLElement): HTMLElement[] =>
  [...area.querySelectorAll<HTMLElement>('[role="radio"], [role="button"]')].filter(
    (member) => member.ariaDisabled !== 'true',
  );

const isInSight = (area: HTMLElement, member: HTMLElement): boolean => {
  const [outer, inner] = [area.getBoundingClientRect(), member.getBoundingClientRect()];
  return inner.top >= outer.top && inner.bottom <= outer.bottom;
};

const findFirst = (area: HTMLElement): HTMLElement | undefined => {
  const members = findMembers(area);
  const isChosen = (member: HTMLElement) =>
    member.ariaChecked === 'true' || member.getAttribute('aria-selected') === 'true';
  return members.find(isChosen) ?? members.find((member) => isInSight(area, member)) ?? members[0];
};

/** Steps along a row follow the direction of reading. */
const stepOf = (key: string, area: HTMLElement, columns: number): number | undefined => {
  const forward = getComputedStyle(area).direction === 'rtl' ? -1 : 1;
  return { ArrowRight: forward, ArrowLeft: -forward, ArrowDown: columns, ArrowUp: -columns }[key];
};

/** The area itself is what the Tab key finds; it hands the focus on to a member, and steps aside until that is left. */
const serveKeys = (area: HTMLElement, columns: number): (() => void) => {
  const listeners = new AbortController();
  const { signal } = listeners;
  const enter = ({ target }: FocusEvent) => {
    area.tabIndex = -1;
    if (target === area) findFirst(area)?.focus();
  };
  const leave = ({ relatedTarget }: FocusEvent) => {
    if (!area.contains(relatedTarget as Node | null)) area.tabIndex = 0;
  };
  const move = (event: KeyboardEvent) => {
    const step = stepOf(event.key, area, columns);
    if (!step) return;
    event.preventDefault();
    const members = findMembers(area);
    members[members.indexOf(event.target as HTMLElement) + step]?.focus();
  };
  area.tabIndex = 0;
  area.addEventListener('focusin', enter, { signal });
  area.addEventListener('focusout', leave, { signal });
  area.addEventListener('keydown', move, { signal });
  return () => listeners.abort();
};

export const ArrowKeys: PlatformArrowKeys = ({ columns, ...view }) => {
  const area = useRef<View>(null);
  useLayoutEffect(() => serveKeys(area.current as unknown as HTMLElement, columns), [columns]);
  return <View {...view} role="group" ref={area} />;
};
