import { createCipheriv, createDecipheriv, createHash, randomBytes, randomUUID } from 'node:crypto';

import { File } from 'expo-file-system';

import type { Coordinates } from '../app/platform/location/position.types';
import { mapLibrary } from './mapLibrary';
import {
  type Asked,
  type Channel,
  type FrontHandler,
  never,
  type Permission,
  phone,
  type PhoneNotification,
  recordEvent,
} from './phone';
import { phoneTimers } from './timers';
import { channelOf, importances, show, toNotification, toTap, without } from './tray';

const done = (_result: unknown): Promise<void> => Promise.resolve();

/** Another application lies over this one, until a test calls `phone.setAppState('active')`. */
const openOther = (...event: Parameters<typeof recordEvent>): Promise<void> => {
  recordEvent(...event);
  return done(phone.setAppState('background'));
};

const toResponse = (permission: Permission) => ({
  granted: permission === 'granted' || permission === 'coarse',
  canAskAgain: permission !== 'blocked',
  android: { accuracy: permission === 'coarse' ? 'coarse' : 'fine' },
});
const check = (asked: Asked) => () => Promise.resolve(toResponse(phone.permissions[asked]));
/** Android asks nobody who has said yes, or no for good. Its page takes the application from the front all the same. */
const ask = (asked: Asked) => () => {
  phone.setAppState('background');
  if (['denied', 'coarse'].includes(phone.permissions[asked])) {
    phone.questions.push(asked);
    phone.permissions[asked] = phone.reply;
  }
  phone.setAppState('active');
  return check(asked)();
};

const listen = <Listener>(listeners: Set<Listener>, listener: Listener) => {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
};

const asyncStorage = {
  getItem: (key: string) => Promise.resolve(phone.storage.get(key) ?? null),
  setItem: (key: string, value: string) => done(phone.storage.set(key, value)),
  removeItem: (key: string) => done(phone.storage.delete(key)),
  multiSet: (entries: [string, string][]) =>
    done(entries.map(([key, value]) => phone.storage.set(key, value))),
};

const untilCiphered = async () => {
  if (phone.secretsMs) await new Promise((resolve) => setTimeout(resolve, phone.secretsMs));
  if (phone.isOff) await never;
};

const secureStore = {
  getItemAsync: async (key: string) => {
    await untilCiphered();
    if (phone.unreadable.includes(key)) throw new Error('Could not decrypt the value');
    return phone.secrets.get(key) ?? null;
  },
  setItemAsync: async (key: string, value: string) => {
    const { handlers } = phone;
    await untilCiphered();
    // A phone that is new by now gets nothing of the last one.
    if (handlers === phone.handlers) phone.secrets.set(key, value);
  },
  deleteItemAsync: (key: string) => done(phone.secrets.delete(key)),
};

const toLocation = (coords: Coordinates) => ({ coords, timestamp: Date.now() });

const Accuracy = { Balanced: 3, Highest: 5 };

const readPosition = async ({ accuracy = Accuracy.Balanced, mayShowUserSettingsDialog = true }) => {
  phone.positionReads += 1;
  if (phone.isSearching) await new Promise((_, giveUp) => phone.handlers.searches.push(giveUp));
  const isPlain = phone.isLocationOn && !phone.isWithoutMasts;
  if (!isPlain && mayShowUserSettingsDialog) phone.questions.push('switchLocationOn');
  const found = (accuracy < Accuracy.Highest && phone.positionByMasts) || phone.position;
  if (phone.isLocationOn && found) return toLocation(found);
  throw new Error('Current location is unavailable');
};

type TellLocation = (location: ReturnType<typeof toLocation>) => void;

const watch = (tell: TellLocation) => {
  if (phone.position) tell(toLocation(phone.position));
  return listen(phone.handlers.position, (position) => tell(toLocation(position)));
};

/** Nothing is told while another application is in front. */
const watchInFront = (tell: TellLocation) =>
  watch((location) => phone.appState !== 'background' && tell(location));

const watches = new Map<string, { remove(): void }>();

interface UpdateOptions {
  foregroundService?: { notificationTitle: string; notificationBody: string };
}

const startUpdates = async (name: string, { foregroundService }: UpdateOptions) => {
  if (!toResponse(phone.permissions.location).granted) throw new Error('Not authorized to use location');
  if (foregroundService && phone.appState === 'background') throw new Error('Not in front');
  phone.notice = foregroundService?.notificationTitle;
  const deliver: TellLocation = (each) => {
    const task = phone.handlers.tasks.get(name);
    if (task) void phoneTimers.during(async () => task({ data: { locations: [each] } }));
  };
  watches.get(name)?.remove();
  watches.set(name, watch(deliver));
};

const stopUpdates = (name: string) => {
  watches.get(name)?.remove();
  phone.notice = undefined;
  return done(watches.delete(name));
};

const location = {
  Accuracy,
  hasServicesEnabledAsync: () => Promise.resolve(phone.isLocationOn),
  getForegroundPermissionsAsync: check('location'),
  requestForegroundPermissionsAsync: ask('location'),
  getBackgroundPermissionsAsync: check('backgroundLocation'),
  requestBackgroundPermissionsAsync: ask('backgroundLocation'),
  getLastKnownPositionAsync: () => Promise.resolve(phone.remembered ? toLocation(phone.remembered) : null),
  getCurrentPositionAsync: readPosition,
  watchPositionAsync: (_options: object, listener: TellLocation) => Promise.resolve(watchInFront(listener)),
  startLocationUpdatesAsync: startUpdates,
  hasStartedLocationUpdatesAsync: (name: string) => Promise.resolve(watches.has(name)),
  stopLocationUpdatesAsync: stopUpdates,
};

const taskManager = {
  defineTask: (name: string, run: (delivery: { data: unknown }) => unknown) =>
    void phone.handlers.tasks.set(name, run),
  isTaskRegisteredAsync: (name: string) => Promise.resolve(name in phone.backgroundTasks),
};

const backgroundTask = {
  BackgroundTaskResult: { Success: 1 },
  registerTaskAsync: (name: string, { minimumInterval }: { minimumInterval: number }) =>
    done((phone.backgroundTasks[name] = minimumInterval * 60_000)),
  unregisterTaskAsync: (name: string) => done(delete phone.backgroundTasks[name]),
};

interface Scheduled {
  identifier?: string;
  content: { title?: string; body: string; data: PhoneNotification['userInfo']; autoDismiss?: boolean };
  trigger: { channelId: string; date?: Date };
}

const notifications = {
  AndroidImportance: importances,
  SchedulableTriggerInputTypes: { DATE: 'date' },
  setNotificationHandler: (handler: FrontHandler) => void (phone.handlers.inFront = handler),
  setNotificationChannelAsync: (id: string, channel: Channel) =>
    done(phone.handlers.channels.set(id, channel)),
  getNotificationChannelAsync: (id: string) => Promise.resolve(channelOf(id)),
  getPermissionsAsync: check('notifications'),
  requestPermissionsAsync: ask('notifications'),
  getDevicePushTokenAsync: async () => {
    if (!phone.pushToken) await new Promise((resolve) => phone.handlers.tokens.add(resolve));
    return { data: phone.pushToken };
  },
  addPushTokenListener: (listener: (token: { data: string }) => void) =>
    listen(phone.handlers.tokens, (data) => listener({ data })),
  registerTaskAsync: () => done(undefined),
  scheduleNotificationAsync: async ({ identifier: id = randomUUID(), content, trigger }: Scheduled) => {
    const { title, body: message, data: userInfo, autoDismiss } = content;
    const notification = { id, title, message, userInfo, staysWhenTapped: autoDismiss === false, ...trigger };
    phone.scheduled = without(phone.scheduled, id);
    if (trigger.date) phone.scheduled.push(notification);
    else await show(notification);
    return id;
  },
  cancelScheduledNotificationAsync: (id: string) => done((phone.scheduled = without(phone.scheduled, id))),
  getPresentedNotificationsAsync: () => Promise.resolve(phone.notifications.map(toNotification)),
  dismissNotificationAsync: (id: string) => done((phone.notifications = without(phone.notifications, id))),
  setBadgeCountAsync: (count: number) => done((phone.badge = count)),
  addNotificationResponseReceivedListener: (listener: (tap: ReturnType<typeof toTap>) => void) => {
    // The tap that has started the application comes as an event, too.
    const { starter } = phone.handlers;
    if (starter) queueMicrotask(() => listener(toTap(starter)));
    return listen(phone.handlers.taps, (notification) => listener(toTap(notification)));
  },
  getLastNotificationResponse: () => phone.handlers.starter && toTap(phone.handlers.starter),
  clearLastNotificationResponse: () => void (phone.handlers.starter = undefined),
};

const backgroundFetch = {
  NETWORK_TYPE_NONE: 0,
  configure: (
    { minimumFetchInterval }: { minimumFetchInterval: number },
    onEvent: (id: string) => unknown,
    onTimeout: (id: string) => void,
  ) => {
    phone.fetchMinutes = minimumFetchInterval;
    phone.handlers.timeOut = onTimeout;
    return done((phone.handlers.fetch = onEvent));
  },
  registerHeadlessTask: (run: (event: { taskId: string; timeout: boolean }) => unknown) =>
    void (phone.handlers.headless = (taskId) => run({ taskId, timeout: false })),
  /** A phone at rest holds repeating alarms back. */
  scheduleTask: ({ taskId, delay, periodic }: { taskId: string; delay: number; periodic: boolean }) =>
    done(periodic || (phone.backgroundTasks[taskId] = delay)),
  stop: (taskId: string) => done(delete phone.backgroundTasks[taskId]),
  /** It forgets a single alarm with its run, also one that was set meanwhile. */
  finish: (taskId: string) => {
    delete phone.backgroundTasks[taskId];
    phone.handlers.finish.get(taskId)?.();
  },
};

const settingsPages = {
  LOCATION_SOURCE_SETTINGS: 'location',
  SETTINGS: 'device',
  APP_NOTIFICATION_SETTINGS: 'notifications',
};

const intentLauncher = {
  ActivityAction: settingsPages,
  /** A page of the settings, else a file that another application shows. */
  startActivityAsync: (action: string, { data = '' }: { data?: string } = {}) =>
    action.endsWith('.VIEW') ? openOther('file', data) : openOther('settings', action),
};

const linkKinds = { tel: 'dial', mailto: 'mail', market: 'store', http: 'link', https: 'link' } as const;
const kindOf = (url: string) => linkKinds[url.split(':')[0] as keyof typeof linkKinds] ?? undefined;

const linking = {
  openURL: (url: string) =>
    kindOf(url) ? openOther(kindOf(url), url) : Promise.reject(new Error('Nothing opens this')),
  openSettings: () => openOther('settings', 'application'),
  getInitialURL: () => Promise.resolve(null),
  addEventListener: () => ({ remove: () => undefined }),
};

const appState = {
  get currentState() {
    return phone.appState;
  },
  addEventListener: (_event: string, listener: (state: typeof phone.appState) => void) =>
    listen(phone.handlers.appState, listener),
};

const i18nManager = {
  getConstants: () => ({ localeIdentifier: phone.locale }),
  get isRTL() {
    return phone.isRTL;
  },
  allowRTL: () => undefined,
  /** In force from the next start on. */
  forceRTL: (isForced: boolean) => void (phone.handlers.isRTLForced = isForced),
  swapLeftAndRightInRTL: (areSwapped: boolean) => void (phone.areSidesSwapped = areSwapped),
};

export const restart = () => {
  phone.isRTL = phone.handlers.isRTLForced;
  // What wasn't stored by then is lost.
  return done(recordEvent('restart', 'application', Object.fromEntries(phone.storage)));
};

const netInfo = {
  addEventListener: (listener: (report: { isConnected: boolean | null }) => void) => {
    const { isConnected } = phone;
    queueMicrotask(() => listener({ isConnected }));
    return listen(phone.handlers.network, listener).remove;
  },
};

const toKey = (key: Buffer) => ({ key, encoded: () => Promise.resolve(key.toString('base64')) });
type Key = ReturnType<typeof toKey>;

const crypto = {
  CryptoDigestAlgorithm: { SHA256: 'sha256' },
  getRandomBytes: (count: number) => new Uint8Array(randomBytes(count)),
  digest: (algorithm: string, bytes: Uint8Array) =>
    Promise.resolve(new Uint8Array(createHash(algorithm).update(bytes).digest())),
  AESEncryptionKey: {
    generate: () => Promise.resolve(toKey(randomBytes(32))),
    import: (key: string) => Promise.resolve(toKey(Buffer.from(key, 'base64'))),
  },
  AESSealedData: { fromCombined: (bytes: Uint8Array) => bytes },
  aesEncryptAsync: (plain: Uint8Array, { key }: Key) => {
    const nonce = randomBytes(12);
    const cipher = createCipheriv('aes-256-gcm', key, nonce);
    const sealed = Buffer.concat([nonce, cipher.update(plain), cipher.final(), cipher.getAuthTag()]);
    return Promise.resolve({ combined: () => Promise.resolve(new Uint8Array(sealed)) });
  },
  aesDecryptAsync: async (bytes: Uint8Array, { key }: Key) => {
    const decipher = createDecipheriv('aes-256-gcm', key, bytes.subarray(0, 12));
    decipher.setAuthTag(bytes.subarray(-16));
    return new Uint8Array(Buffer.concat([decipher.update(bytes.subarray(12, -16)), decipher.final()]));
  },
};

const imagePicker = {
  getCameraPermissionsAsync: check('camera'),
  requestCameraPermissionsAsync: ask('camera'),
  // It knows what was asked for only while the application lives.
  getPendingResultAsync: () => Promise.resolve(null),
};

const calendar = {
  EntityTypes: { EVENT: 'event' },
  requestCalendarPermissionsAsync: ask('calendar'),
  getCalendarsAsync: () =>
    Promise.resolve([
      { id: 'holidays', allowsModifications: false },
      { id: 'own', allowsModifications: phone.hasCalendar, isPrimary: true },
    ]),
  getEventsAsync: () => Promise.resolve(phone.events.flatMap(({ data }) => (data ? [data] : []))),
  createEventAsync: (calendarId: string, entry: { title: string }) => {
    recordEvent('calendar', entry.title, { ...entry, calendarId });
    return Promise.resolve('entry');
  },
};

const clipboard = { setStringAsync: (text: string) => done(recordEvent('copy', text)) };
const battery = { getBatteryLevelAsync: () => Promise.resolve(phone.battery) };
const cookieManager = { get: () => Promise.resolve({}), clearAll: () => done(phone.events) };

const application = {
  applicationId: 'com.halvern.alerting',
  nativeApplicationVersion: '5.1.1',
  nativeBuildVersion: '1',
};

const constants = {
  get expoConfig() {
    return { extra: phone.origin ? { origin: phone.origin } : {} };
  },
};

const device = {
  isTesting: false,
  reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
  Version: 34,
  Release: '14',
  Fingerprint: 'google/panther/panther:14/AP1A.240305.019/11445699:user/release-keys',
  uiMode: 'normal',
};

interface DownloadOptions {
  path?: string;
  addAndroidDownloads?: { path?: string };
}

/** Each download waits for the test to end it. */
const blobUtil = {
  fs: {
    dirs: { LegacyDownloadDir: '/mock/cache' },
    exists: (path: string) => Promise.resolve(new File(`file://${path}`).exists),
  },
  config: ({ path, addAndroidDownloads }: DownloadOptions) => ({
    fetch: (_method: string, url: string, headers?: Record<string, string>) => {
      const file = new File(`file://${path ?? addAndroidDownloads?.path}`);
      let cancel = (): void => undefined;
      const reply = new Promise((resolve, reject) => {
        cancel = () => reject(new Error('canceled'));
        const end = (status = 200): void => {
          // Android gives the second file of a name another one, and the library doesn't hear of it.
          (file.exists ? new File(`${file.uri}-1`) : file).write(url);
          resolve({ info: () => ({ status }), path: () => file.uri });
        };
        phone.downloads.push({ url, headers, end });
      });
      return Object.assign(reply, { cancel });
    },
  }),
};

/** The store's page, as far as the application reads it. */
export const openStorePage = () => {
  const { version, released } = phone.store;
  const seconds = released && Math.floor(released.getTime() / 1000);
  const text = `[[["${version}"]],${seconds ? `["Jan 1, 2026",[${seconds},0]]` : ''}`;
  return Promise.resolve({ ok: version !== undefined, status: 404, text: () => Promise.resolve(text) });
};

interface ClockOptions {
  value: Date;
  is24Hour?: boolean;
  onValueChange(event: object, moment: Date): void;
  onDismiss(): void;
}

const dateTimePicker = {
  DateTimePickerAndroid: {
    open: ({ value, is24Hour, onValueChange, onDismiss }: ClockOptions) =>
      void (phone.clock = {
        value,
        is24Hour,
        pick: (moment) => onValueChange({}, moment),
        dismiss: onDismiss,
      }),
    dismiss: () => done((phone.clock = undefined)),
  },
};

/** Names that the library doesn't have fail the type check. */
type Part<Library> = Partial<Record<keyof Library, unknown>>;

const byDefault = (module: object | string) => ({ __esModule: true, default: module });

/** The modules that have a half in the phone's own code, as far as the application uses them, by their names. */
export const nativeModules: Record<string, object> = {
  '@preeternal/react-native-cookie-manager': byDefault(cookieManager),
  '@react-native-async-storage/async-storage': byDefault(asyncStorage),
  '@react-native-community/datetimepicker': dateTimePicker satisfies Part<
    typeof import('@react-native-community/datetimepicker')
  >,
  '@react-native-community/netinfo': byDefault(netInfo),
  '@rnmapbox/maps': mapLibrary satisfies Part<typeof import('@rnmapbox/maps')>,
  'expo-application': application satisfies Part<typeof import('expo-application')>,
  'expo-battery': battery satisfies Part<typeof import('expo-battery')>,
  'expo-calendar/legacy': calendar satisfies Part<typeof import('expo-calendar/legacy')>,
  'expo-clipboard': clipboard satisfies Part<typeof import('expo-clipboard')>,
  'expo-constants': byDefault(constants),
  'expo-background-task': backgroundTask satisfies Part<typeof import('expo-background-task')>,
  'expo-crypto': crypto satisfies Part<typeof import('expo-crypto')>,
  'expo-image-picker': imagePicker satisfies Part<typeof import('expo-image-picker')>,
  'expo-intent-launcher': intentLauncher satisfies Part<typeof import('expo-intent-launcher')>,
  'expo-location': location satisfies Part<typeof import('expo-location')>,
  'expo-notifications': notifications satisfies Part<typeof import('expo-notifications')>,
  'expo-secure-store': secureStore satisfies Part<typeof import('expo-secure-store')>,
  'expo-task-manager': taskManager satisfies Part<typeof import('expo-task-manager')>,
  'react-native-background-fetch': byDefault(backgroundFetch),
  'react-native-blob-util': byDefault(blobUtil),
  // Drawn as an element of that name.
  'react-native-pdf': byDefault('Document'),
  'react-native/Libraries/AppState/AppState': byDefault(appState),
  'react-native/Libraries/Linking/Linking': byDefault(linking),
  'react-native/Libraries/Utilities/NativePlatformConstantsAndroid': byDefault({
    getConstants: () => device,
  }),
  'react-native/Libraries/ReactNative/I18nManager': byDefault(i18nManager),
};
