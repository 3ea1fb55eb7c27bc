import { Animated, Easing, PanResponder } from 'react-native';

import { deviceLocale } from '../../platform/device/deviceLocale';
import { animation } from '../../platform/views/animation';
import { SliderProperties } from './SliderProperties';

const { height, swipeSuccessThreshold } = SliderProperties;
export const goal = swipeSuccessThreshold / 100;

/** Where the thumb goes: to the right, or to the left where people read so. */
export const forward = deviceLocale.isRTL ? -1 : 1;

/** A finger that moves less has only touched. */
const slop = 5;
const hint = 30;

export interface Listeners {
  onSwipeStart: () => void;
  onSwipeFail: () => void;
  onSwipeSuccess: () => void;
}

/** The thumb on its rail. It follows the finger, and is back at the start whenever nobody moves it. */
export class SliderThumb {
  readonly offset = new Animated.Value(0);
  isBusy = false;
  private railWidth = 0;
  private listeners?: Listeners;
  private isBouncing = false;

  /** While it is busy it can't be moved. */
  follow(listeners: Listeners, isBusy: boolean): void {
    this.listeners = listeners;
    this.isBusy = isBusy;
  }

  measureRail = (width: number): void => {
    this.railWidth = width;
  };

  private get range(): number {
    return Math.max(this.railWidth - height, 1);
  }

  moveTo(share: number): void {
    this.offset.setValue(forward * Math.min(Math.max(share, 0), 1) * this.range);
  }

  /** Shows to whom only touches it that it wants to be moved. */
  bounce = (): void => {
    if (this.isBouncing || this.isBusy) return;
    this.isBouncing = true;
    Animated.sequence([
      Animated.timing(this.offset, { toValue: forward * hint, duration: 200, ...animation }),
      Animated.timing(this.offset, { toValue: 0, duration: 600, easing: Easing.bounce, ...animation }),
    ]).start(() => {
      this.isBouncing = false;
    });
  };

  private end(moved: number): void {
    const isThere = moved / this.range >= goal;
    this.moveTo(0);
    if (isThere) this.listeners?.onSwipeSuccess();
    else this.listeners?.onSwipeFail();
  }

  readonly panHandlers = PanResponder.create({
    onStartShouldSetPanResponder: () => !this.isBusy,
    onPanResponderGrant: () => {
      this.offset.stopAnimation();
      this.listeners?.onSwipeStart();
    },
    onPanResponderMove: (_event, { dx }) => this.moveTo((forward * dx) / this.range),
    onPanResponderRelease: (_event, { dx, dy }) => {
      this.end(forward * dx);
      if (Math.abs(dx) < slop && Math.abs(dy) < slop) this.bounce();
    },
    onPanResponderTerminate: () => this.end(0),
    onPanResponderTerminationRequest: () => false,
  }).panHandlers;
}
