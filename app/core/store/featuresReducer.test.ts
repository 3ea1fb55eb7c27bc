import { startApp } from '../../../test/startApp';
import { featureManager } from './featureManager';
import { developerToggles } from './featuresReducer';
import { setFeaturePermissions } from './permissionsReducer';

it.each([
  ['halvern', [true, false], { IsHVApp: true, IsInbox: true, IsEventFeed: false }],
  ['ardenix', [true, true], { IsArdenixApp: true, IsInbox: false, IsEventFeed: true }],
  ['farovia', [false, false], { IsVynApp: true, IsInbox: true, IsEventFeed: false }],
] as const)('decides by the brand %s', async (brand, range, answers) => {
  const { dispatch, getState } = await startApp({ brand, person: null });
  const after = (isOn: boolean) => {
    dispatch(developerToggles.toggleNotificationRangeOption(isOn));
    return getState().featuresReducer.isNotificationRange;
  };
  expect([after(true), after(false)]).toEqual(range);
  expect(featureManager).toMatchObject(answers);
});

it('follows the event-feed permission of the moment', async () => {
  const { dispatch } = await startApp({ person: null });
  dispatch(setFeaturePermissions({ isEventFeedOn: true }));
  expect(featureManager.IsEventFeed).toBe(true);
});
