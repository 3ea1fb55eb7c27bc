/*
 * Describes one particular phone to the script and accepts calls whose effects don't matter here.
 * What can change or be observed goes through `host`: the application's state and everything it
 * opens belong to `device`, and a reported exception goes to `end`. Values inside `getConstants`
 * are worked out at each call, while the application's name, version and manifest are read once,
 * when the modules are made.
 */
import type { Host } from '../run/createHost';
import type { Modules } from '../run/modules.types';
import { screen } from '../run/views';

/**
 * Pixels for each unit of layout: the density of 420 divided by Android's base of 160 gives 2.625,
 * so 24 units are 63 pixels. It has to change together with `densityDpi`.
 */
const scale = 2.625;
/**
 * Physical sizes, derived from the `screen` that also gives the safe area its frame, so that both
 * describe the same surface.
 */
const pixels = {
  width: screen.width * scale,
  height: screen.height * scale,
  scale,
  fontScale: 1,
  densityDpi: 420,
};

/** Services for people with disabilities that are switched off. */
const off = (callback: (isOn: boolean) => void): void => callback(false);

interface Exception {
  message: string;
  stack?: { methodName: string; lineNumber: number | null }[];
}

/**
 * Puts the message first and then at most eight calls of the stack, one to a line: "x" with a call
 * of "draw" at 12 gives "x" and below it "  draw (12)". Without a stack the message stands alone,
 * and an unknown line shows as "(null)".
 */
const describe = ({ message, stack = [] }: Exception): string =>
  [message, ...stack.slice(0, 8).map(({ methodName, lineNumber }) => `  ${methodName} (${lineNumber})`)].join(
    '\n',
  );

/** The phone's make and settings, and what every application gets from React Native. */
export const systemModules = ({ device, end }: Host): Modules => ({
  direct: {
    // Every switch of React Native as it is in a release.
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => undefined }),
    NativeMicrotasksCxx: { queueMicrotask },
    NativeIdleCallbacksCxx: {
      // The work runs in a later turn. The time remaining stays at 20 however long it takes, so a
      // loop inside has to end because its work is done, not because time is up. What
      // `setImmediate` returns is the handle that `clearImmediate` takes.
      requestIdleCallback: (run: (time: object) => void) =>
        setImmediate(run, { didTimeout: false, timeRemaining: () => 20 }),
      cancelIdleCallback: clearImmediate,
    },
  },
  react: {
    PlatformConstants: {
      // Version is Android's API level: 35 belongs to release 15. Both have to agree with each
      // other, and with the release named in the fingerprint and in the user agent below.
      getConstants: () => ({
        isTesting: false,
        isDisableAnimations: false,
        reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
        Version: 35,
        Release: '15',
        Serial: 'unknown',
        Fingerprint: 'google/panther/panther:15/AP4A.250105.002/12701944:user/release-keys',
        Model: 'Pixel 7',
        Brand: 'google',
        Manufacturer: 'Google',
        uiMode: 'normal',
      }),
    },
    SourceCode: { getConstants: () => ({ scriptURL: 'assets://index.android.bundle' }) },
    DeviceInfo: {
      // The window fills the whole screen, hence one object for both. React Native divides these
      // pixels by `scale`, which brings it back to the measures of `screen`.
      getConstants: () => ({
        isEdgeToEdge: true,
        Dimensions: { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
      }),
    },
    RNCSafeAreaContext: {
      // These are units of layout, not pixels. The top inset equals the height of the status bar,
      // which is given as 24 in two more places below; the three must stay equal, or screens would
      // leave a wrong gap at the top.
      getConstants: () => ({
        initialWindowMetrics: {
          insets: { top: 24, right: 0, bottom: 24, left: 0 },
          frame: { x: 0, y: 0, ...screen },
        },
      }),
    },
    I18nManager: {
      getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
      allowRTL: () => undefined,
      forceRTL: () => undefined,
      swapLeftAndRightInRTL: () => undefined,
    },
    AppState: {
      // Read at the time of the call, so a script that starts while the application is behind
      // learns that from its first moment. The method below wraps the same state in an object,
      // under `app_state`.
      getConstants: () => ({ initialAppState: device.state }),
      getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: device.state }),
    },
    Appearance: {
      getColorScheme: () => 'light',
      setColorScheme: () => undefined,
    },
    AccessibilityInfo: {
      isReduceMotionEnabled: off,
      isTouchExplorationEnabled: off,
      isAccessibilityServiceEnabled: off,
      isInvertColorsEnabled: off,
      isGrayscaleEnabled: off,
      isHighTextContrastEnabled: off,
      announceForAccessibility: () => undefined,
      setAccessibilityFocus: () => undefined,
    },
    StatusBarManager: {
      getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
      setColor: () => undefined,
      setTranslucent: () => undefined,
      setStyle: () => undefined,
      setHidden: () => undefined,
    },
    ImageLoader: {
      // Every image has the same size, and none is loaded to find it out.
      getSize: () => Promise.resolve({ width: 10, height: 10 }),
      prefetchImage: () => Promise.resolve(true),
      // An empty answer means that none of the images asked for is in the cache.
      queryCache: () => Promise.resolve({}),
      abortRequest: () => undefined,
    },
    SoundManager: { playTouchSound: () => undefined },
    Vibration: { vibrate: () => undefined, vibrateByPattern: () => undefined, cancel: () => undefined },
    ExceptionsManager: {
      // Others than fatal ones come from a screen that couldn't be drawn.
      reportException: (exception: Exception) => end(describe(exception)),
    },
    DeviceEventManager: { invokeDefaultBackPressHandler: () => device.setState('background') },
    IntentAndroid: {
      // Null tells the script that no link has started the application.
      getInitialURL: () => Promise.resolve(null),
      canOpenURL: () => Promise.resolve(true),
      // The address is only handed to the device, and the script is told of success straight away.
      openURL: (url: string) => {
        device.open(url);
        return Promise.resolve(true);
      },
      openSettings: () => Promise.resolve(device.open('settings')),
    },
  },
  expo: {
    ExponentConstants: {
      executionEnvironment: 'bare',
      statusBarHeight: 24,
      systemFonts: [],
      deviceName: 'Pixel 7',
      sessionId: 'session',
      isHeadless: false,
      debugMode: false,
      platform: { android: {} },
      manifest: JSON.stringify({ ...device.application, slug: 'alerts' }),
      // Has to name the same release and model as `PlatformConstants`.
      getWebViewUserAgentAsync: () => Promise.resolve('Dalvik/2.1.0 (Linux; U; Android 15; Pixel 7)'),
    },
    NativeModulesProxy: { exportedMethods: {}, modulesConstants: {} },
    ExpoApplication: {
      applicationName: device.application.name,
      applicationId: device.application.identifier,
      nativeApplicationVersion: device.application.version,
      nativeBuildVersion: '1',
      androidId: 'phone',
    },
    ExpoBattery: {
      isSupported: true,
      // The level is a share of 1, so this is a battery at 80 percent.
      getBatteryLevelAsync: () => Promise.resolve(0.8),
    },
    ExpoSplashScreen: {
      preventAutoHideAsync: () => Promise.resolve(true),
      setOptions: () => undefined,
      hide: () => undefined,
    },
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: () => Promise.resolve() },
    ExpoIntentLauncher: {
      // Goes the same way as links and settings, so that `device.open` hears of everything the
      // application opens. The answer doesn't wait for anybody to come back from the other screen.
      startActivity: (action: string) => {
        device.open(action);
        return Promise.resolve({ resultCode: 0 });
      },
    },
  },
});
