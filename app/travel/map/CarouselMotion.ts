import { Animated, PanResponder } from 'react-native';

import { deviceLocale } from '../../platform/device/deviceLocale';
import { animation } from '../../platform/views/animation';

/** Where the next card is: to the right, or to the left where people read so. */
const forward = deviceLocale.isRTL ? -1 : 1;

/** A finger that moves less has only touched. */
const slop = 5;
/** How long a released card would glide on at the speed of its release. */
const glideMs = 200;
const snapMs = 300;
/** Of a card's width: who moves it further wants the next one. */
const leafingShare = 0.3;
/** A single card can be pushed a little, and comes back. */
const resistance = 0.25;

/**
 * An endless row of places with a card each. It follows the finger and comes to rest on a place: the same, the next or
 * the one before.
 */
export class CarouselMotion {
  /** How far the row is moved, in points to the right. */
  readonly offset = new Animated.Value(0);
  private place = 0;
  private now = 0;
  private dragStart = 0;
  private hasMoved = false;
  private rest?: ReturnType<typeof setTimeout>;

  private tell: (place: number) => void = () => undefined;

  constructor(
    private readonly cardWidth: number,
    private readonly isLooping: boolean,
  ) {}

  /** Tells of each place before the row comes to rest there. Returns the function that ends it. */
  readonly follow = (onPlace: (place: number) => void): (() => void) => {
    this.tell = onPlace;
    const listener = this.offset.addListener(({ value }) => (this.now = value));
    return () => {
      this.offset.stopAnimation();
      this.offset.removeListener(listener);
    };
  };

  readonly moveTo = (place: number): void => {
    this.place = place;
    this.tell(place);
    Animated.timing(this.offset, {
      toValue: -forward * place * this.cardWidth,
      duration: snapMs,
      ...animation,
    }).start();
  };

  /** A browser takes the end of a drag with the mouse for a press on the card. */
  readonly ignoresPress = (): boolean => this.hasMoved;

  private drag(dx: number): void {
    const reach = Math.max(-this.cardWidth, Math.min(dx, this.cardWidth));
    this.now = this.dragStart + (this.isLooping ? reach : reach * resistance);
    this.offset.setValue(this.now);
  }

  /** Only the way of the finger counts: a fast swipe begins before the row has come to rest. */
  private release(dx: number, speed: number): void {
    const way = (forward * (dx + speed * glideMs)) / this.cardWidth;
    const isFar = this.isLooping && Math.abs(way) > leafingShare;
    this.moveTo(this.place - (isFar ? Math.sign(way) : 0));
    this.rest = setTimeout(() => (this.hasMoved = false));
  }

  readonly panHandlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > slop && Math.abs(dx) > Math.abs(dy),
    onPanResponderGrant: () => {
      clearTimeout(this.rest);
      this.hasMoved = true;
      this.offset.stopAnimation();
      this.dragStart = this.now;
    },
    onPanResponderMove: (_event, { dx }) => this.drag(dx),
    onPanResponderRelease: (_event, { dx, vx }) => this.release(dx, vx),
    onPanResponderTerminate: () => this.release(0, 0),
    onPanResponderTerminationRequest: () => false,
  }).panHandlers;
}
