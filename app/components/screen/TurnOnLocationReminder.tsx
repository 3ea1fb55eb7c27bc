import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { deviceSettings } from '../../platform/device/deviceSettings';
import { Button } from '../buttons/Button';
import { Colors } from '../styles/Colors';
import { Margin, Padding } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';

/** Opens the system page on which location can be switched on for the application. */
export const openLocationSettings = (): void => {
  const opening =
    applicationInfo.os === 'android'
      ? deviceSettings.openLocationSource()
      : deviceSettings.openApplicationSettings();
  opening.catch((error: unknown) => log('openLocationSettings', String(error)));
};

interface ReminderProps {
  text?: string;
  /** Another way on, above the one to the settings. */
  children?: ReactNode;
}

/** Takes the place of a screen that is of no use without the position. */
export const TurnOnLocationReminder = ({ text, children }: ReminderProps) => (
  <View {...testProperties('turnOnLocationReminder', true)} style={styles.page}>
    <View style={styles.content}>
      <SVGImageAssets.EventFeedTurnOnLocation {...testProperties('imgTurnOnLocationIcon')} />
      <Text kind="notice" id="txtTurnOnLocationTitle" style={styles.centred}>
        {localeStrings.turnOnLocationTitleText}
      </Text>
      <Text id="txtTurnOnLocationMessage" style={styles.centred}>
        {text || localeStrings.turnOnLocationMessageText}
      </Text>
    </View>
    {children}
    <Button
      automationId="GoToSettings"
      text={localeStrings.goToSettings}
      handlePress={openLocationSettings}
    />
  </View>
);

interface Props {
  descriptionText?: string;
  showCountryCodeButton?: boolean;
  onCountrySelect?: () => void;
}

/** The same for a view that can also do with the country: a person whose position isn't known may name it. */
export const LocationPermissionReminder = (props: Props) => (
  <TurnOnLocationReminder text={props.descriptionText}>
    {props.showCountryCodeButton && (
      <Button
        automationId="ShowCountryCodes"
        look="plain"
        text={localeStrings.sosViewCountryListText}
        handlePress={props.onCountrySelect}
      />
    )}
  </TurnOnLocationReminder>
);

const styles = StyleSheet.create({
  page: { flex: 1, padding: Padding.Medium, backgroundColor: Colors.backgroundGray },
  content: { flex: 1, alignItems: 'center', gap: Margin.Regular, paddingTop: 80 },
  centred: { textAlign: 'center' },
});
