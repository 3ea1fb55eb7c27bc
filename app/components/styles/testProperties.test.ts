/*
 * Checks what `testProperties` returns by platform, grouping and kind of build. The table counts
 * on a development build without a screen reader; the last test switches to a release.
 */
import { AppConfig } from '../../core/config/AppConfig';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { testProperties } from './testProperties';

const android = (id: string) => ({ testID: `com.halvern.alerting:id/${id}`, accessibilityLabel: id });

// Puts `os` and `DevBuild` back, or one case would decide the next.
afterEach(() => jest.restoreAllMocks());

// Ids keep only ASCII letters, digits and underscores, so a name of other signs leaves just the
// prefix.
it.each([
  ['btnOK', false, 'android', android('btnOK')],
  ['btnOK', true, 'android', { accessible: false, ...android('btnOK') }],
  ['txt_Öffnen (2)-x', false, 'android', android('txt_ffnen2x')],
  ['…', false, 'android', android('')],
  ['btnOK', false, 'ios', { testID: 'btnOK' }],
] as const)('names %s, grouping %s, on %s', (name, isGroup, os, expected) => {
  jest.replaceProperty(applicationInfo, 'os', os);
  expect(testProperties(name, isGroup)).toEqual(expected);
});

it('tells people what a control of a release is, also those who speak to it', () => {
  jest.replaceProperty(AppConfig, 'DevBuild', false);
  const testID = 'com.halvern.alerting:id/btnOK';
  // Grouping is asked for, yet `accessible: false` must be absent in a release.
  expect(testProperties('btnOK', true)).toEqual({ testID });
  expect(testProperties('btnOK', { label: 'Close' })).toEqual({ testID, accessibilityLabel: 'Close' });
});
