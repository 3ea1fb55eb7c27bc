import { StyleSheet, Text, View } from 'react-native';

import { useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/applicationInfo';
import { deviceSettings } from '../../platform/deviceSettings';
import { Button } from '../buttons/Button';
import { Colors } from '../styles/Colors';
import { Margin } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { automationText, testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';
import { AlertDialog } from './AlertDialog';

/** Opens the system page on which location can be switched on for the application. */
export const openLocationSettings = (): void => {
  const opening =
    applicationInfo.os === 'android'
      ? deviceSettings.openLocationSource()
      : deviceSettings.openApplicationSettings();
  opening.catch((error: unknown) => log('openLocationSettings', String(error)));
};

/** Takes the place of a screen that is of no use without the position. */
export const TurnOnLocationReminder = () => (
  <View {...testProperties('turnOnLocationReminder', true)} style={styles.container}>
    <View style={styles.content}>
      <SVGImageAssets.EventFeedTurnOnLocation {...testProperties('imgTurnOnLocationIcon')} />
      <Text {...testProperties('txtTurnOnLocationTitle')} style={styles.title1}>
        {localeStrings.turnOnLocationTitleText}
      </Text>
      <Text {...testProperties('txtTurnOnLocationMessage')} style={styles.title2}>
        {localeStrings.turnOnLocationMessageText}
      </Text>
    </View>
    <Button
      automationId="GoToSettings"
      text={localeStrings.goToSettings}
      buttonStyle={styles.button}
      textStyle={styles.text}
      handlePress={openLocationSettings}
    />
  </View>
);

interface Props {
  isVisible?: boolean;
  close: () => void;
}

/** Tells that the location services are off and leads to the page where they are switched on. */
export const LocationDisabledDialog = ({ isVisible = false, close }: Props) => {
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected);
  const goToSettings = () => {
    close();
    openLocationSettings();
  };
  const listButtons = [
    {
      text: localeStrings.goToSettings,
      autoText: automationText.goToSettings,
      isDefault: true,
      disabled: !isConnected && localeStrings.offlineText,
      onPressButton: goToSettings,
    },
    { text: localeStrings.cancel, autoText: automationText.cancel, isDefault: true, onPressButton: close },
  ];
  return (
    <AlertDialog
      visible={isVisible}
      title={localeStrings.locationServicesDisabledTitle}
      description={localeStrings.locationServicesDisabledMessage}
      listButtons={listButtons}
    />
  );
};

const styles = StyleSheet.create({
  container: {
    flex: 1,
    justifyContent: 'space-between',
    paddingBottom: 25,
    backgroundColor: Colors.backgroundGray,
  },
  content: { alignItems: 'center', marginTop: 80 },
  title1: {
    marginTop: Margin.Large,
    color: Colors.buttonTextColor,
    ...face.regular,
    fontSize: FontSize.XXLarge,
    textAlign: 'center',
  },
  title2: {
    marginTop: Margin.Small,
    marginHorizontal: Margin.Regular,
    color: Colors.blackBoldText,
    ...face.regular,
    textAlign: 'center',
  },
  button: {
    marginTop: 15,
    marginBottom: 15,
    marginHorizontal: 15,
    padding: 15,
    paddingHorizontal: 15,
    borderRadius: 3,
    backgroundColor: Colors.defaultButtonColor,
  },
  text: { color: Colors.white, ...face.bold, fontSize: FontSize.Medium },
});
