import { testProperties } from './testProperties';

const mockPhone = { os: 'android', bundleId: 'com.halvern.alerting' };
jest.mock('../../platform/applicationInfo', () => ({
  get applicationInfo() {
    return mockPhone;
  },
}));

const android = (id: string) => ({ testID: `com.halvern.alerting:id/${id}`, accessibilityLabel: id });

it.each([
  ['btnOK', false, 'android', android('btnOK')],
  ['btnOK', true, 'android', { accessible: false, ...android('btnOK') }],
  ['txt_Öffnen (2)-x', false, 'android', android('txt_ffnen2x')],
  ['…', false, 'android', android('')],
  ['btnOK', false, 'ios', { testID: 'btnOK' }],
])('names %s, grouping %s, on %s', (name, isGroup, os, expected) => {
  mockPhone.os = os;
  expect(testProperties(name, isGroup)).toEqual(expected);
});
