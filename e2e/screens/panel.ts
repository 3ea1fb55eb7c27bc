import { expect, type Locator, type Page } from '@playwright/test';

type Box = NonNullable<Awaited<ReturnType<Locator['boundingBox']>>>;

/** The raised button of the tab bar covers so much of the cards. */
const tabBarHeight = 84;

/** Where something is, once it moves no more. */
export const placeAtRest = async (shown: Locator): Promise<Box> => {
  let place: Box | null = null;
  await expect(async () => {
    const before = place;
    place = await shown.boundingBox();
    expect(place).not.toBeNull();
    expect(place).toEqual(before);
  }).toPass({ intervals: [100] });
  return place ?? { x: 0, y: 0, width: 0, height: 0 };
};

/** A control on the cards may lie below the edge of the screen: focusing it with the keyboard draws it up. */
export const drawUp = (phone: Page, control: Locator): Promise<void> =>
  expect(async () => {
    await phone.keyboard.press('Tab');
    await control.focus({ timeout: 1000 });
    const { y = Infinity, height = 0 } = (await control.boundingBox()) ?? {};
    expect(y + height).toBeLessThanOrEqual((phone.viewportSize()?.height ?? 0) - tabBarHeight);
  }).toPass();

/** The upper edge of the first card when the panel has come up by itself. */
export const restingTop = 503;

interface Point {
  x: number;
  y: number;
}

export const pointOf = async (control: Locator): Promise<Point> => {
  const { x, y } = (await control.boundingBox()) ?? { x: NaN, y: NaN };
  return { x: x + 20, y: y + 12 };
};

/** Drags with the mouse. */
export const pull = async (phone: Page, { x, y }: Point, down: number): Promise<void> => {
  await phone.mouse.move(x, y);
  await phone.mouse.down();
  await phone.mouse.move(x, y + down, { steps: 10 });
  await phone.mouse.up();
};

/** A short, quick move of a finger. */
export const flick = async (phone: Page, { x, y }: Point, down: number): Promise<void> => {
  const finger = await phone.context().newCDPSession(phone);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', part?: number) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: part === undefined ? [] : [{ x, y: y + down * part }],
    });
  await send('touchStart', 0);
  for (const part of [0.3, 0.6, 1]) await send('touchMove', part);
  await send('touchEnd');
};
