import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ToggleDropdownItem } from '../../components/buttons/ToggleDropdownItem';
import { PageHeader } from '../../components/screen/PageHeader';
import { Colors } from '../../components/styles/Colors';
import { Margin, spaceBelowPage } from '../../components/styles/sizes';
import { type Drawing, SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { showToast } from '../../components/toast/toasts';
import { noWeatherSubscriptions } from '../../core/config/WeatherSubscriptions';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import type { TextKey } from '../../localization/types';
import { deviceLocale } from '../../platform/device/deviceLocale';
import { CardContainer, Header } from '../kit/CardContainer';
import { changeSubscriptions, type SwitchPath } from './changeSubscriptions';
import { SubscriptionModal } from './SubscriptionModal';

/** Categories, event types and levels have the texts of their own names. */
const nameOf = (name: string): string => localeStrings[name as TextKey];

const useSwitches = () => {
  const dispatch = useAppDispatch();
  return async (path: SwitchPath, isOn: boolean): Promise<void> => {
    const isKept = await attempt('SUBSCRIPTIONS', () => dispatch(changeSubscriptions(path, isOn)));
    if (!isKept) showToast('error', localeStrings.genericErrorMessage);
  };
};

const LevelSwitch = ({ path }: { path: [category: string, type: string, level: string] }) => {
  const [category, type, level] = path;
  const isOn = useAppSelector((state) => state.settingsReducer.subscriptions[category]?.[type]?.[level]);
  const turn = useSwitches();
  return (
    <ToggleDropdownItem
      automationId={nameOf(level)}
      title={nameOf(level)}
      isOn={isOn === true}
      onToggle={(value) => void turn(path, value)}
    />
  );
};

interface EventTypeProps {
  category: string;
  type: string;
  /** The names of its levels. */
  values?: readonly string[];
}

const EventType = ({ category, type, values = [] }: EventTypeProps) => {
  const isOn = useAppSelector(
    (state) => state.settingsReducer.subscriptionsHelper[`${category}${type}`] === true,
  );
  const turn = useSwitches();
  return (
    <ToggleDropdownItem
      automationId={nameOf(type)}
      title={nameOf(type)}
      isOn={isOn}
      onToggle={(value) => void turn([category, type], value)}
    >
      {values.map((level) => (
        <LevelSwitch key={level} path={[category, type, level]} />
      ))}
    </ToggleDropdownItem>
  );
};

/** "3/12": of twelve event types, three with all their levels. */
const countOf = (whole: number, all: number): string =>
  deviceLocale.isRTL ? `${all}/${whole}` : `${whole}/${all}`;

const Category = ({ category }: { category: string }) => {
  const types = Object.entries(noWeatherSubscriptions[category] ?? {});
  const whole = Number(useAppSelector((state) => state.settingsReducer.subscriptionsHelper[category] ?? 0));
  const turn = useSwitches();
  return (
    <ToggleDropdownItem
      automationId={category}
      title={nameOf(category)}
      count={countOf(whole, types.length)}
      isOn={whole === types.length}
      onToggle={(value) => void turn([category], value)}
    >
      {types.map(([type, levels]) => (
        <EventType key={type} category={category} type={type} values={Object.keys(levels)} />
      ))}
    </ToggleDropdownItem>
  );
};

interface PictureOnScreenProps {
  subtitle?: string;
  image?: Drawing;
  automationId?: string;
}

/** What a page is about, in words and a picture. */
const PictureOnScreen = ({
  subtitle = '',
  image: Image,
  automationId = 'Common',
}: PictureOnScreenProps): ReactNode => (
  <View style={styles.introduction}>
    {subtitle ? (
      <Text id={`txt${automationId}Description`} style={styles.subtitle}>
        {subtitle}
      </Text>
    ) : null}
    {Image && <Image {...testProperties(`img${automationId}`)} />}
  </View>
);

/** The weather warnings that the phone announces. */
export const SubscriptionsScreen = ({ navigation }: ScreenProps<'Subscriptions'>) => {
  const [isChoosing, setIsChoosing] = useState(false);
  const turn = useSwitches();
  const chooseAll = { text: localeStrings.subscriptionSelect, onPress: () => setIsChoosing(true) };
  const header = (
    <Header automationId="Subscriptions" title={localeStrings.weatherTitle} rightButton={chooseAll} />
  );
  return (
    <View style={styles.page}>
      <PageHeader
        automationId="Subscriptions"
        title={localeStrings.subscriptionsText}
        onBack={navigation.goBack}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <PictureOnScreen
          automationId="Subscriptions"
          subtitle={localeStrings.subscriptionSubtitleText}
          image={SVGImageAssets.SubscriptionImage}
        />
        <CardContainer header={header}>
          {Object.keys(noWeatherSubscriptions).map((category) => (
            <Category key={category} category={category} />
          ))}
        </CardContainer>
      </ScrollView>
      <SubscriptionModal
        isVisible={isChoosing}
        onClose={() => setIsChoosing(false)}
        onToggle={(isOn) => void turn([], isOn)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  /** The last row ends above the raised button of the tab bar. */
  content: { paddingBottom: spaceBelowPage },
  introduction: { alignItems: 'center', paddingHorizontal: Margin.XXLarge },
  subtitle: { marginVertical: Margin.Medium, textAlign: 'center' },
});
