import { type StyleProp, StyleSheet, Text, type TextStyle, TouchableOpacity, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { BaseComponent, type BaseProps } from '../screen/BaseComponent';
import { Colors } from '../styles/Colors';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';
import { openLocationSettings } from './TurnOnLocationReminder';

interface CountryPickerProps {
  onCountrySelect?: () => void;
}

/** The way to the list of countries, for a person whose position isn't known. */
const CountryPicker = ({ onCountrySelect }: CountryPickerProps) => (
  <TouchableOpacity
    {...testProperties('btnShowCountryCodes', true)}
    role="button"
    style={styles.countryButton}
    onPress={() => onCountrySelect?.()}
  >
    <Text {...testProperties('txtShowCountryCodes')} style={styles.countryText}>
      {localeStrings.sosViewCountryListText}
    </Text>
  </TouchableOpacity>
);

interface Props extends BaseProps {
  showCountryCodeButton?: boolean;
  onCountrySelect?: () => void;
  descriptionText?: string;
  descriptionStyle?: StyleProp<TextStyle>;
}

/** Stands in for a view that needs the position while location is off. */
export class LocationPermissionReminder extends BaseComponent<Props> {
  override render() {
    const { showCountryCodeButton = false, onCountrySelect, descriptionText, descriptionStyle } = this.props;
    return (
      <View style={styles.container}>
        <View style={styles.content}>
          <SVGImageAssets.EventFeedTurnOnLocation {...testProperties('imgTurnOnLocationIcon')} />
          <Text {...testProperties('txtTurnOnLocationTitle')} style={styles.title}>
            {localeStrings.turnOnLocationTitleText}
          </Text>
          <Text {...testProperties('txtTurnOnLocationMessage')} style={descriptionStyle ?? styles.message}>
            {descriptionText || localeStrings.turnOnLocationMessageText}
          </Text>
        </View>
        <View>
          {showCountryCodeButton && <CountryPicker onCountrySelect={onCountrySelect} />}
          <TouchableOpacity
            {...testProperties('btnGoToSettings', true)}
            role="button"
            style={styles.settingsButton}
            onPress={openLocationSettings}
          >
            <Text {...testProperties('txtGoToSettings')} style={styles.settingsText}>
              {localeStrings.goToSettings}
            </Text>
          </TouchableOpacity>
        </View>
      </View>
    );
  }
}

const label = { ...face.bold, fontSize: FontSize.Medium, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'space-between', backgroundColor: Colors.backgroundGray },
  content: { alignItems: 'center', marginTop: 101 },
  title: {
    marginTop: 20,
    color: Colors.buttonTextColor,
    ...face.regular,
    fontSize: FontSize.XXLarge,
    textAlign: 'center',
  },
  message: {
    marginTop: 12,
    marginHorizontal: 16,
    color: Colors.blackBoldText,
    ...face.regular,
    textAlign: 'center',
  },
  countryButton: {
    marginHorizontal: 16,
    padding: 12,
    borderWidth: 0.5,
    borderRadius: 4,
    borderColor: Colors.drawerIconColor,
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 4px ${Colors.shadowColor}`,
  },
  countryText: { ...label, color: Colors.buttonTextColor },
  settingsButton: { margin: 16, padding: 16, borderRadius: 3, backgroundColor: Colors.buttonTextColor },
  settingsText: { ...label, color: Colors.white },
});
