import { mockIPhone } from '../../../test/iPhone';
import { phone } from '../../../test/phone';
import { deviceLocale } from './deviceLocale';

it.each([
  [{ AppleLocale: 'de_DE', AppleLanguages: ['fr-FR'] }, 'de_DE'],
  [{ AppleLocale: '', AppleLanguages: ['zh-Hant-TW', 'en-US'] }, 'zh_Hant-TW'],
  [{ AppleLocale: undefined, AppleLanguages: undefined }, null],
])('reads the locale of an iPhone with %j', (settings, locale) => {
  Object.assign(mockIPhone.settings, settings);
  expect(deviceLocale.localeIdentifier()).toBe(locale);
});

it('does nothing more behind a restart, which takes its time to end this run', async () => {
  jest.useFakeTimers();
  const goOn = jest.fn();
  void deviceLocale.restartApplication().then(goOn);
  await jest.advanceTimersByTimeAsync(500);
  expect(phone.events).toMatchObject([{ kind: 'restart' }]);
  expect(goOn).not.toHaveBeenCalled();
  jest.useRealTimers();
});
