import { memo, useState } from 'react';

import { automationText } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { CardContainer, Header } from '../kit/CardContainer';
import { getSettingItemsByKeys, type HandlerMeasurement, type SettingItemKey } from './getSettingItemsByKeys';

const keys: readonly SettingItemKey[] = [
  'BASED_ALERT',
  'GHOSTING_LOCATION',
  'PRECISE_LOCATION_SHARING',
  'LOCATION_REPORTING',
];

const CardHeader = () => (
  <Header automationId={automationText.appSettings.ghost} title={localeStrings.safetyFeature} />
);

/** Its rows are chosen when the screen opens: none comes or goes under a person's finger. */
export const SafetyFeaturesSection = memo(function SafetyFeaturesSection() {
  const [rows] = useState(() => getSettingItemsByKeys(keys));
  return <CardContainer header={<CardHeader />}>{rows}</CardContainer>;
});

const subscriptionKeys: readonly SettingItemKey[] = [
  'NOTIFICATION_RANGE',
  'ALLOW_COMMUNITY_BASED_EVENTS',
  'WEATHER',
];

const SubscriptionsHeader = () => (
  <Header automationId={automationText.appSettings.subscription} title={localeStrings.subscriptionText} />
);

/** What the phone announces beside the organisation's alerts. */
export const SubscriptionsSection = ({ handlerMeasurement }: { handlerMeasurement: HandlerMeasurement }) => (
  <CardContainer header={<SubscriptionsHeader />}>
    {getSettingItemsByKeys(subscriptionKeys, { NOTIFICATION_RANGE: { handlerMeasurement } })}
  </CardContainer>
);
