import { Animated } from 'react-native';

import { createObservable } from '../../core/utils/observable';
import { spring } from './spring';

/** How far up a panel can be, as visible heights in points. */
export interface PanelRange {
  bottom: number;
  top: number;
}

export interface PanelSettings {
  range: PanelRange;
  snapPoints: readonly number[];
  canDrag: boolean;
  /** The height of the place in which the panel slides. */
  areaHeight: number;
  onBottomReached?: () => void;
}

/** How long a released panel would glide on at the speed of its release. */
const glideSeconds = 0.3;
/** The pace of a panel that comes to rest, per second: after a push, and when it was let go standing. */
const pace = { slowest: 1 / glideSeconds, standing: 14, fastest: 30 };
const wheelPauseMs = 150;
/** What stays free above and below a control that comes into view. */
const focusMargin = 32;

/** An area that nobody has measured yet has room for everything. */
const unmeasured = 10_000;

const nearest = (points: readonly number[], place: number): number =>
  points.reduce((best, point) => (Math.abs(point - place) < Math.abs(best - place) ? point : best));

/** Where a sliding panel is and how it moves. Speeds are points per second, upwards. */
export class PanelMotion {
  /** The panel's visible height. */
  readonly height: Animated.Value;
  /** How high it was sent, or came by itself; not where the person takes it. */
  readonly sentTo = createObservable(0);
  private readonly area = new Animated.Value(unmeasured);
  private settings: PanelSettings = {
    range: { bottom: 0, top: Infinity },
    snapPoints: [],
    canDrag: false,
    areaHeight: unmeasured,
  };
  private readonly cardHeights: (number | undefined)[] = [];
  private now: number;
  /** Where the panel is going, or stands. */
  private target: number;
  /** The height that it was sent to. While its cards are still on their way it can't be as high as that. */
  private wanted: number | undefined;
  private dragStart: number | undefined;
  private wheelPause: ReturnType<typeof setTimeout> | undefined;

  constructor(start: number, bottom = 0) {
    this.settings.range.bottom = bottom;
    this.height = new Animated.Value(start);
    this.now = start;
    this.target = start;
    this.sentTo.set(start);
  }

  /** Where its upper edge is in the area, drawn by drawn frame. */
  readonly upperEdge = (): Animated.AnimatedSubtraction<number> => Animated.subtract(this.area, this.height);

  /** Of the place in which it slides. */
  get areaHeight(): number {
    return this.settings.areaHeight;
  }

  /** How low it can go. */
  get lowestHeight(): number {
    return this.settings.range.bottom;
  }

  /** So much of the area is free above it now. */
  get room(): number {
    return this.areaHeight - this.now;
  }

  /** How high it stands, or will when it has come to rest. */
  get restHeight(): number {
    return this.wanted ?? this.target;
  }

  /** Keeps up with the drawn height, also while the system animates it. Returns the function that ends it. */
  readonly follow = (): (() => void) => {
    const listener = this.height.addListener(({ value }) => (this.now = value));
    return () => {
      clearTimeout(this.wheelPause);
      this.height.stopAnimation();
      this.height.removeListener(listener);
    };
  };

  /**
   * A panel that is now too high for its cards comes down, and one that lies at the end of its range stays there when
   * that is another height. One that was sent higher than its cards reached goes on when
   * there are more of them; any other stays where it is.
   */
  readonly configure = (settings: PanelSettings): void => {
    const { bottom } = this.settings.range;
    if (settings.areaHeight !== this.settings.areaHeight) this.area.setValue(settings.areaHeight);
    this.settings = settings;
    if (this.dragStart !== undefined) return;
    const isAtEnd = this.target === bottom && settings.range.bottom !== bottom;
    const target = isAtEnd ? settings.range.bottom : this.clamp(this.wanted ?? this.target);
    const isHigher = (isAtEnd || this.wanted !== undefined) && target > this.target;
    if (!isHigher && target >= this.target) return;
    this.glideTo(target);
    this.sentTo.set(this.restHeight);
  };

  readonly moveTo = (height: number, { isAnimated = true } = {}): void => {
    const target = this.clamp(height);
    if (isAnimated) this.glideTo(target);
    else this.place(target);
    this.wanted = height;
    this.sentTo.set(height);
  };

  /** Comes down until so much of the area is free above it. */
  readonly makeRoom = (points: number): void => {
    if (this.room < points) this.settleAt(this.areaHeight - points);
  };

  readonly stop = (): void => this.height.stopAnimation();

  readonly startDrag = (): void => {
    this.stop();
    this.dragStart = this.now;
  };

  readonly drag = (up: number): void => {
    if (this.dragStart !== undefined) this.place(this.clamp(this.dragStart + up));
  };

  readonly release = (speed: number): void => {
    this.dragStart = undefined;
    this.settle(speed);
  };

  readonly turnWheel = (points: number): void => {
    if (!this.settings.canDrag) return;
    this.stop();
    this.place(this.clamp(this.now + points));
    clearTimeout(this.wheelPause);
    this.wheelPause = setTimeout(() => this.settle(0), wheelPauseMs);
  };

  /** What stands between these heights of an area comes into view. */
  readonly reveal = ({ top, bottom }: { top: number; bottom: number }): void => {
    const below = bottom + focusMargin - this.settings.areaHeight;
    const above = focusMargin - top;
    if (below > 0) this.settleAt(this.now + Math.min(below, -above));
    else if (above > 0) this.settleAt(this.now - above);
  };

  /** A card has its height. What is being read stays in its place when one above it, out of sight, changes. */
  readonly measureCard = (index: number, height: number): void => {
    const known = this.cardHeights[index];
    const end = this.cardHeights.slice(0, index + 1).reduce<number>((sum, card = 0) => sum + card, 0);
    this.cardHeights[index] = height;
    const hidden = this.now - this.settings.areaHeight;
    // A panel that is on its way to another place isn't being read.
    const isAtRest = this.dragStart !== undefined || Math.abs(this.now - this.target) < 1;
    if (known !== undefined && isAtRest && hidden > 0 && end <= hidden) this.shift(height - known);
  };

  readonly forgetCard = (index: number): void => {
    this.cardHeights[index] = undefined;
  };

  get canDrag(): boolean {
    return this.settings.canDrag;
  }

  private shift(points: number): void {
    if (this.dragStart !== undefined) this.dragStart += points;
    this.stop();
    this.place(this.now + points);
  }

  private clamp(height: number): number {
    const { bottom, top } = this.settings.range;
    return Math.max(bottom, Math.min(height, top));
  }

  /** Where the person has it. */
  private settleAt(height: number, speed?: number, onArrived?: () => void): void {
    this.wanted = undefined;
    this.glideTo(this.clamp(height), speed, onArrived);
  }

  private place(height: number): void {
    this.wanted = undefined;
    this.target = height;
    this.now = height;
    this.height.setValue(height);
  }

  private settle(speed: number): void {
    const { range, snapPoints, onBottomReached } = this.settings;
    const place = this.clamp(this.now + speed * glideSeconds);
    const ends = [range.bottom, this.clamp(range.top)];
    const target = snapPoints.length ? this.clamp(nearest([...ends, ...snapPoints], place)) : place;
    this.settleAt(target, speed, target === range.bottom ? onBottomReached : undefined);
  }

  /** Starts at the speed that the panel has and comes to rest at the height, never beyond it. */
  private glideTo(height: number, speed = 0, onArrived?: () => void): void {
    this.target = height;
    const wanted = speed ? speed / (height - this.now) : pace.standing;
    const rate = wanted > 0 ? Math.min(Math.max(wanted, pace.slowest), pace.fastest) : pace.standing;
    Animated.spring(this.height, {
      toValue: height,
      velocity: speed,
      stiffness: rate ** 2,
      damping: 2 * rate,
      mass: 1,
      overshootClamping: true,
      ...spring,
    }).start(({ finished }) => {
      if (finished) onArrived?.();
    });
  }
}
