import { PanelMotion, type PanelSettings } from './PanelMotion';

jest.mock('../../platform/views/animation', () => ({ animation: { useNativeDriver: false } }));

const settings: PanelSettings = {
  range: { bottom: 100, top: 1000 },
  snapPoints: [300, 325, 350],
  canDrag: true,
  areaHeight: 500,
};

let height: number;

const open = (start: number, changed: Partial<PanelSettings> = {}) => {
  const motion = new PanelMotion(start);
  motion.follow();
  motion.configure({ ...settings, ...changed });
  height = start;
  motion.height.addListener(({ value }) => (height = value));
  return motion;
};

const heightAtRest = (): number => {
  jest.advanceTimersByTime(5000);
  return Math.round(height);
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['let go between two points', { start: 300, up: 20, speed: 0 }, 325],
  ['thrown upwards', { start: 300, up: 10, speed: 3000 }, 1000],
  ['pushed upwards', { start: 300, up: 5, speed: 150 }, 350],
  ['dragged beyond its top', { start: 900, up: 400, speed: 0 }, 1000],
  ['thrown away', { start: 300, up: -20, speed: -2000 }, 100],
])('follows the finger and comes to rest: %s', (_case, { start, up, speed }, rest) => {
  const motion = open(start);
  motion.startDrag();
  motion.drag(up);
  expect(height).toBe(Math.min(start + up, 1000));
  motion.release(speed);
  expect(heightAtRest()).toBe(rest);
});

it('tells that the person has taken it to the bottom, not that it was sent there', () => {
  const onBottomReached = jest.fn();
  const motion = open(300, { onBottomReached });
  motion.moveTo(100);
  expect(heightAtRest()).toBe(100);
  expect(onBottomReached).not.toHaveBeenCalled();
  motion.startDrag();
  motion.drag(20);
  motion.release(0);
  jest.advanceTimersByTime(5000);
  expect(onBottomReached).toHaveBeenCalledTimes(1);
});

it('comes up as high as it was sent once its cards are there, and stays where the person takes it', () => {
  const motion = open(100, { range: { bottom: 0, top: 180 } });
  motion.moveTo(300);
  expect(heightAtRest()).toBe(180);
  const snapPoints = [200];
  motion.configure({ ...settings, snapPoints, range: { bottom: 0, top: 600 } });
  expect(heightAtRest()).toBe(300);
  motion.startDrag();
  motion.drag(-100);
  motion.release(0);
  expect(heightAtRest()).toBe(200);
  motion.configure({ ...settings, snapPoints, range: { bottom: 0, top: 900 } });
  expect(heightAtRest()).toBe(200);
});

it('keeps what is being read in its place while cards change their heights', () => {
  const motion = open(900);
  [200, 200, 400].forEach((height, index) => motion.measureCard(index, height));
  // 400 points are out of sight above: the first two cards.
  motion.measureCard(0, 260);
  expect(height).toBe(960);
  motion.measureCard(2, 600);
  expect(heightAtRest()).toBe(960);
  motion.forgetCard(0);
  motion.measureCard(0, 50);
  expect(heightAtRest()).toBe(960);
  motion.configure({ ...settings, range: { bottom: 100, top: 700 } });
  expect(heightAtRest()).toBe(700);
});
