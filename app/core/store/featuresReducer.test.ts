import type { featureManager as FeatureManager } from './featureManager';
import type * as Features from './featuresReducer';

const loadBrand = (bundleId: string) => {
  jest.resetModules();
  jest.doMock('../../platform/applicationInfo', () => ({ applicationInfo: { os: 'android', bundleId } }));
  const features = jest.requireActual<typeof Features>('./featuresReducer');
  const { featureManager } = jest.requireActual<{ featureManager: typeof FeatureManager }>(
    './featureManager',
  );
  const { fillTestStore } = jest.requireActual<typeof import('./fillTestStore')>('./fillTestStore');
  return { ...features, featureManager, store: fillTestStore() };
};

it.each([
  ['com.halvern.alerting', [true, false], { IsHVApp: true, IsInbox: true, IsEventFeed: false }],
  ['com.halvern.ardenix', [true, true], { IsArdenixApp: true, IsInbox: false, IsEventFeed: true }],
  ['com.halvern.farovia', [false, false], { IsVynApp: true, IsInbox: true, IsEventFeed: false }],
])('decides by the brand of %s', (identifier, range, answers) => {
  const { featuresReducer, toggleNotificationRangeOption, featureManager } = loadBrand(identifier);
  const after = (isOn: boolean) => featuresReducer(undefined, toggleNotificationRangeOption(isOn));
  expect([after(true).isNotificationRange, after(false).isNotificationRange]).toEqual(range);
  expect(featureManager).toMatchObject(answers);
});

it('follows the event-feed permission of the moment', () => {
  const { featureManager, store } = loadBrand('com.halvern.alerting');
  store.dispatch({ type: 'SET_FEATURE_PERMISSIONS', payload: { isEventFeedOn: true } });
  expect(featureManager.IsEventFeed).toBe(true);
});

it('puts the two fields of another name where the screens read them', () => {
  const { featuresReducer, setDownloadLinkOption, toggleUserLocationOption } =
    loadBrand('com.halvern.alerting');
  const state = featuresReducer(undefined, toggleUserLocationOption(true));
  expect(featuresReducer(state, setDownloadLinkOption('a.pdf'))).toMatchObject({
    isUserLocation: true,
    downloadFileLink: 'a.pdf',
  });
});
