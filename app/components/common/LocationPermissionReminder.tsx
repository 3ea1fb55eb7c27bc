/*
 * Fills the place of a view with a picture, a title, an explanation and a button that opens the
 * location settings. On request a country picker stands above the button as another way on. It
 * keeps no state and doesn't watch the permission, so the parent decides when to put the real view
 * back.
 */
import { type StyleProp, Text, type TextStyle, TouchableOpacity, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { BaseComponent, type BaseProps } from '../dialogs/BaseComponent';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { CountryPicker } from './CountryPicker';
import { locationPermissionReminderStyle as styles } from './locationPermissionReminderStyle';
import { openLocationSettings } from './openLocationSettings';

interface Props extends BaseProps {
  /**
   * Off unless asked for; `onCountrySelect` has no effect without it, as it is handed to the
   * picker alone.
   */
  showCountryCodeButton?: boolean;
  onCountrySelect?: () => void;
  /**
   * An empty text counts as none and gives the standard message.
   */
  descriptionText?: string;
  /**
   * Replaces the standard message style and isn't merged with it, so it has to bring its own font,
   * colour and alignment.
   */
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
