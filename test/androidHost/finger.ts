import { setTimeout as pause } from 'node:timers/promises';

import { screen, type ViewNode, type Views } from './run/views';

/** How long a finger rests on what it presses. */
const pressMs = 80;
const frameMs = 16;

const start = 20;
const steps = 12;

const touch = (
  { tell }: Views,
  node: ViewNode,
  event: 'topTouchStart' | 'topTouchMove' | 'topTouchEnd',
  x: number,
) => {
  const point = {
    identifier: 0,
    pageX: x,
    pageY: 400,
    locationX: x,
    locationY: 10,
    target: node.tag,
    timestamp: performance.now(),
  };
  const touches = event === 'topTouchEnd' ? [] : [point];
  const urgency = event === 'topTouchMove' ? 'continuous' : 'discrete';
  tell(node, event, { ...point, touches, targetTouches: touches, changedTouches: [point] }, urgency);
};

export const pressOn = async (views: Views, node: ViewNode): Promise<void> => {
  touch(views, node, 'topTouchStart', start);
  await pause(pressMs);
  touch(views, node, 'topTouchEnd', start);
};

/** From the left nearly to the other side. */
export const swipeOver = async (views: Views, node: ViewNode): Promise<void> => {
  const distance = screen.width * 0.8;
  touch(views, node, 'topTouchStart', start);
  for (let step = 1; step <= steps; step += 1) {
    await pause(frameMs);
    touch(views, node, 'topTouchMove', start + (distance * step) / steps);
  }
  touch(views, node, 'topTouchEnd', start + distance);
};

export const typeInto = ({ tell }: Views, node: ViewNode, text: string): void => {
  tell(node, 'topFocus', {}, 'discrete');
  tell(node, 'topChange', { text, eventCount: 1 }, 'discrete');
};
