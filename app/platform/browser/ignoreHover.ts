const events = [
  ...['pointerover', 'pointerout', 'pointerenter', 'pointerleave'],
  ...['mouseover', 'mouseout', 'mouseenter', 'mouseleave'],
];

const ignore = (event: Event): void => {
  // A drag that leaves what it has begun on has to end.
  if ((event as MouseEvent).buttons === 0) event.stopImmediatePropagation();
};

/** Over a phone's screen nothing hovers. A list that runs under the mouse would draw each row again, twice. */
export const ignoreHover = (): void => {
  for (const name of events) window.addEventListener(name, ignore, true);
};
