import type { PhoneEvent, PhoneEventKind } from '../app/platform/browser/phoneEvents';
import type { ApplicationStateName } from '../app/platform/device/applicationState.types';
import type { PermissionAnswer } from '../app/platform/device/permissions.types';
import type { Coordinates } from '../app/platform/location/position.types';
import type { NotificationUserInfo } from '../app/platform/messages/localNotifications.types';
import type { PushMessage } from '../app/platform/messages/pushMessaging.types';
import { phoneTimers } from './timers';

export type Asked = 'location' | 'backgroundLocation' | 'camera' | 'notifications' | 'calendar';
/** The system also offers to switch the location on, for an application that wants to read it. */
type Question = Asked | 'switchLocationOn';
/** "denied" can be asked again. "coarse" is a location that the person gives only roughly. */
export type Permission = Exclude<PermissionAnswer, 'unavailable'> | 'coarse';

/** What lies in the tray, or waits for its time. */
export interface PhoneNotification {
  id: string;
  title?: string;
  message: string;
  channelId: string;
  userInfo: NotificationUserInfo;
  date?: Date;
  staysWhenTapped?: boolean;
  /** The phone takes it for one of the push service. */
  isPushed?: boolean;
  /** It dropped down over the screen and vibrated: whoever uses the phone, or carries it, has noticed. */
  isFelt?: boolean;
}

export interface Channel {
  importance: number;
  enableVibrate?: boolean;
}

/** Decides what the phone shows while the application is in front. */
export interface FrontHandler {
  handleNotification(notification: object): Promise<{
    shouldShowBanner: boolean;
    shouldShowList: boolean;
    shouldPlaySound: boolean;
  }>;
}

interface PhoneClock {
  value: Date;
  is24Hour?: boolean;
  pick(moment: Date): void;
  dismiss(): void;
}

const atStart = () => ({
  /** Without a position the phone finds none. */
  position: { latitude: 51.5074, longitude: -0.1278, accuracy: 8 } as Coordinates | undefined,
  /** What it finds for callers that don't want it precise, and so without its satellites; the same when absent. */
  positionByMasts: undefined as Coordinates | undefined,
  /** What the system returns to callers that take an older position, too. */
  remembered: undefined as Coordinates | undefined,
  isLocationOn: true,
  /** Only satellites tell the position. The system wants to change that, of whoever lets it ask. */
  isWithoutMasts: false,
  /** What it shows for as long as the application stays awake below others. */
  notice: undefined as string | undefined,
  /** Looks for the position, and never finds it. */
  isSearching: false,
  permissions: {
    location: 'granted',
    backgroundLocation: 'granted',
    camera: 'granted',
    notifications: 'granted',
    calendar: 'granted',
  } as Record<Asked, Permission>,
  /** What the person says when asked for a permission. */
  reply: 'granted' as Permission,
  /** What the person was asked for, oldest first. */
  questions: [] as Question[],
  /** How often the position was read. */
  positionReads: 0,
  /** One that the person can write into. */
  hasCalendar: true,
  /** 0 to 1 */
  battery: 1,
  locale: 'en_US',
  isRTL: false,
  /** From right to left it also draws on the right what a style has on the left. */
  areSidesSwapped: true,
  /** Without one the application waits until `renewPushToken` brings it. */
  pushToken: 'phone-1',
  /** What the store offers; without a version the look-up fails. */
  store: {} as { version?: string; released?: Date },
  /** Numbers dialled, links, pages of the settings and the like that were opened, oldest first. */
  events: [] as PhoneEvent[],
  /** In the tray, newest first. */
  notifications: [] as PhoneNotification[],
  /** Channels that the phone's owner has switched off. */
  channelsOff: [] as string[],
  /** Not posted before their date. */
  scheduled: [] as PhoneNotification[],
  badge: 0,
  /** The dialog for a time that is open: what it was opened with, and both ways out of it. */
  clock: undefined as PhoneClock | undefined,
  /** Maps that nobody has closed. */
  openMaps: 0,
  /** Where the application has sent the map's camera. */
  flights: [] as unknown[],
  /** Fetched by the phone itself, oldest first. `end` writes the file. */
  downloads: [] as { url: string; headers?: Record<string, string>; end(status?: number): void }[],
  /** What the phone will wake the application for, by name, with the delays in milliseconds. */
  backgroundTasks: {} as Record<string, number>,
  /** How often the system wakes the application by itself. */
  fetchMinutes: 0,
  /** Secrets that the phone can't decipher any more: reading one fails. */
  unreadable: [] as string[],
  /** How long it takes to encipher or decipher one. */
  secretsMs: 0,
  appState: 'active' as ApplicationStateName,
  isConnected: true as boolean | null,
});

type TaskEvent = (taskId: string) => unknown;

/** What the application has handed to the phone. The native modules of the tests fill it. */
const noHandlers = () => ({
  appState: new Set<(state: ApplicationStateName) => void>(),
  network: new Set<(report: { isConnected: boolean | null }) => void>(),
  position: new Set<(position: Coordinates) => void>(),
  /** Searches for the position that have found nothing yet. */
  searches: [] as ((error: Error) => void)[],
  inFront: undefined as FrontHandler | undefined,
  channels: new Map<string, Channel>(),
  taps: new Set<(notification: PhoneNotification) => void>(),
  tokens: new Set<(token: string) => void>(),
  /** By name: how the system delivers to the application, running or not. */
  tasks: new Map<string, (delivery: { data: unknown }) => unknown>(),
  fetch: undefined as TaskEvent | undefined,
  timeOut: undefined as ((taskId: string) => void) | undefined,
  headless: undefined as TaskEvent | undefined,
  isRTLForced: false,
  finish: new Map<string, () => void>(),
  /** The tap that started the application. */
  starter: undefined as PhoneNotification | undefined,
});

/** What somebody gets who waits for a phone that is off. */
export const never = new Promise<never>(() => undefined);

const fetchEvent = 'react-native-background-fetch';

const levers = {
  handlers: noHandlers(),
  /** After the last test: whoever still waits for a service or a secret waits for ever. */
  isOff: false,
  /** Where an application that starts from now on finds the back end. */
  origin: undefined as string | undefined,
  /** What the application has stored. */
  storage: new Map<string, string>(),
  secrets: new Map<string, string>(),
  /**
   * The application goes to the back or comes to the front. It is behind, too, from the moment on in which it has opened
   * another application, the dialler for instance.
   */
  setAppState: (state: ApplicationStateName): void => {
    phone.appState = state;
    phone.handlers.appState.forEach((listener) => listener(state));
    phoneTimers.setBehind(state === 'background');
  },
  setNetwork: (isConnected: boolean | null): void => {
    phone.isConnected = isConnected;
    phone.handlers.network.forEach((listener) => listener({ isConnected }));
  },
  /** The person moves while the application watches. */
  moveTo: (position: Coordinates): void => {
    phone.position = position;
    phone.handlers.position.forEach((listener) => listener(position));
  },
  /** A message of the push service; ends when a handler for the background has dealt with it. */
  push: async (data: PushMessage['data']): Promise<void> => {
    const deliver = phone.handlers.tasks.get('push-messages');
    if (!deliver) throw new Error('Nobody takes push messages: call ports.initBackgroundHandler()');
    await phoneTimers.during(async () => deliver({ data: { data } }));
  },
  renewPushToken: (token: string): void => {
    phone.pushToken = token;
    phone.handlers.tokens.forEach((listener) => listener(token));
  },
  /** The newest one is 0. Without a listener the tap waits for the application to start. */
  tapNotification: (index = 0): void => {
    const notification = phone.notifications[index];
    if (!notification) throw new Error(`The tray has no notification ${index}`);
    if (!notification.staysWhenTapped) phone.notifications.splice(index, 1);
    if (phone.handlers.taps.size === 0) phone.handlers.starter = notification;
    phone.handlers.taps.forEach((listener) => listener(notification));
  },
  /** Ends when the application says so; without a name the regular fetch event. */
  runBackgroundTask: async (name = fetchEvent, { closed = false } = {}): Promise<void> => {
    const { handlers } = phone;
    if (closed) phone.appState = 'background';
    // Its alarm goes off once.
    delete phone.backgroundTasks[name];
    const run = closed ? handlers.headless : (handlers.fetch ?? handlers.headless);
    if (!run) throw new Error('Nobody takes background tasks: call ports.initBackgroundHandler()');
    const finished = new Promise<void>((resolve) => handlers.finish.set(name, resolve));
    const work = async () => {
      await run(name);
      await finished;
    };
    // The living application hears of it as of any event, which wakes no timer.
    await (closed ? phoneTimers.during(work) : work());
  },
  /** The system ends a run that takes too long. */
  endBackgroundTask: (name: string): void => phone.handlers.timeOut?.(name),
  /** The same phone, as new. Every test begins with one. */
  reset: (): void => {
    phone.handlers.searches.forEach((giveUp) => giveUp(new Error('Switched off')));
    phone.storage.clear();
    phone.secrets.clear();
    Object.assign(phone, atStart(), { handlers: noHandlers() });
    phoneTimers.setBehind(false);
  },
};

type Phone = ReturnType<typeof atStart> & typeof levers;

/** The phone of the tests, in memory. Set it as the case wants it, and look at what it did. */
export const phone: Phone = { ...atStart(), ...levers };

export const recordEvent = (kind: PhoneEventKind, detail: string, data?: Record<string, unknown>): void =>
  void phone.events.push(data ? { kind, detail, data } : { kind, detail });
