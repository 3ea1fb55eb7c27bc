import type { StyleProp, TextStyle } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Button } from '../buttons/Button';
import { Colors } from '../styles/Colors';
import { BaseComponent, type BaseProps } from './BaseComponent';
import { TurnOnLocationReminder } from './TurnOnLocationReminder';

interface PickerProps {
  onCountrySelect: () => void;
}

/** The way to the list of countries, for those who don't want to say where they are. */
export const CountryPicker = ({ onCountrySelect }: PickerProps) => (
  <Button
    automationId="ShowCountryCodes"
    look="plain"
    text={localeStrings.sosViewCountryListText}
    buttonStyle={{ borderWidth: 0.5, borderRadius: 4, borderColor: Colors.drawerIconColor }}
    textStyle={{ fontSize: 16 }}
    handlePress={onCountrySelect}
  />
);

interface Props extends BaseProps, PickerProps {
  showCountryCodeButton?: boolean;
  descriptionText?: string;
  descriptionStyle?: StyleProp<TextStyle>;
}

/** Asks for the location where a country would do, too. */
export class LocationPermissionReminder extends BaseComponent<Props> {
  override render() {
    const { showCountryCodeButton, onCountrySelect, descriptionText, descriptionStyle } = this.props;
    return (
      <TurnOnLocationReminder text={descriptionText} textStyle={descriptionStyle}>
        {showCountryCodeButton && <CountryPicker onCountrySelect={onCountrySelect} />}
      </TurnOnLocationReminder>
    );
  }
}
