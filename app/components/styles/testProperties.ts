import { applicationInfo } from '../../platform/applicationInfo';

export interface AutomationProperties {
  accessible?: false;
  testID?: string;
  accessibilityLabel?: string;
}

/**
 * What makes a control findable for an automation driver.
 * `notAccessible` is for controls whose children must stay reachable one by one.
 */
export const testProperties = (name: string, notAccessible = false): AutomationProperties => {
  const id = name.replace(/[^A-Za-z0-9_]/g, '');
  const grouping = notAccessible ? { accessible: false as const } : {};
  if (applicationInfo.os === 'ios') return { ...grouping, testID: id };
  return { ...grouping, testID: `${applicationInfo.bundleId}:id/${id}`, accessibilityLabel: id };
};
