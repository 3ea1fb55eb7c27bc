import { readNativeKnowledge } from './nativeKnowledge';

const { judgeCall, judgeProperty } = readNativeKnowledge();

it.each([
  // Expo's Kotlin, with a record among the parameters, and with a function that stands elsewhere.
  ['ExpoSecureStore', 'getValueWithKeyAsync', ['key', {}], undefined],
  ['ExpoSecureStore', 'getValueWithKeyAsync', [1, {}], '"key" wants String and gets 1'],
  ['ExpoLocation', 'getCurrentPositionAsync', [{ accuracy: 'high' }], '"accuracy" wants Int and gets "high"'],
  ['ExpoNotificationPresenter', 'dismissNotificationAsync', [], '"identifier" is missing'],
  ['ExpoLocation', 'findMe', [], 'ExpoLocation has no function findMe'],
  // React Native's Kotlin, and a library's Java.
  ['WebSocketModule', 'send', ['text', 1], undefined],
  ['WebSocketModule', 'send', ['text'], '"socketID" is missing'],
  ['RNBackgroundFetch', 'stop', [null], undefined],
  ['RNBackgroundFetch', 'stop', ['task', 1], 'takes 1 values, not 2'],
])('judges %s.%s(%j)', (module, method, values, problem) => {
  if (problem) expect(judgeCall(module, method, values)).toContain(problem);
  else expect(judgeCall(module, method, values)).toBeUndefined();
});

it.each([
  ['RCTView', 'opacity', 0.5, true],
  // By a name that stands in a list of its own, and in a class that it builds on.
  ['RCTImageView', 'opacity', '0.5', false],
  ['RNCWebView', 'userAgent', 1, false],
  ['RNSScreen', 'activityState', 'shown', false],
  // The layout's alone.
  ['RCTView', 'flexGrow', 1, true],
])('judges %s.%s = %j', (view, name, value, isFine) => {
  expect(judgeProperty(view, name, value) === undefined).toBe(isFine);
});
