import { automationText } from '../../components/styles/automationText';
import { localeStrings } from '../../localization/localeStrings';
import { CardContainer } from '../kit/CardContainer';
import { Header } from '../kit/Header';
import { getSettingItemsByKeys, type SettingItemKey } from './getSettingItemsByKeys';
import type { HandlerMeasurement } from './NotificationRange';

const keys: readonly SettingItemKey[] = ['NOTIFICATION_RANGE', 'ALLOW_COMMUNITY_BASED_EVENTS', 'WEATHER'];

const CardHeader = () => (
  <Header automationId={automationText.appSettings.subscription} title={localeStrings.subscriptionText} />
);

/** What the phone announces beside the organisation's alerts. */
export const SubscriptionsSection = ({ handlerMeasurement }: { handlerMeasurement: HandlerMeasurement }) => (
  <CardContainer header={<CardHeader />}>
    {getSettingItemsByKeys(keys, { NOTIFICATION_RANGE: { handlerMeasurement } })}
  </CardContainer>
);
