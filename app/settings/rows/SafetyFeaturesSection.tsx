import { memo, useState } from 'react';

import { automationText } from '../../components/styles/automationText';
import { localeStrings } from '../../localization/localeStrings';
import { CardContainer } from '../kit/CardContainer';
import { Header } from '../kit/Header';
import { getSettingItemsByKeys, type SettingItemKey } from './getSettingItemsByKeys';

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
