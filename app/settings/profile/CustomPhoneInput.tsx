import { StyleSheet, View } from 'react-native';

import { getCountryCodes } from '../../auth/shared/getCountryCodes';
import type { DialCodeEntry } from '../../auth/types';
import { CustomLabeledDropdown } from '../../components/forms/CustomLabeledDropdown';
import { InputValidationErrorMessage } from '../../components/forms/InputValidationErrorMessage';
import { KeyboardType } from '../../components/forms/KeyboardType';
import { FieldLabel } from '../../components/forms/LabeledField';
import { TextInputWithLabel } from '../../components/forms/TextInputWithLabel';
import { toPlainDigits } from '../../core/utils/plainDigits';
import { bringsDialCode } from '../../core/utils/readPhoneNumber';
import { localeStrings } from '../../localization/localeStrings';
import { LeftToRightView } from '../../platform/views/LeftToRightView';
import type { PhoneParts } from './profileFormUtils';

interface Props {
  title: string;
  uniqueId: string;
  isMandatory: boolean;
  /** A stored dial code stays until another one is picked, also one that no country of the list has. */
  phone: PhoneParts;
  errorMessage?: string;
  onPhoneNoChange: (phone: PhoneParts) => void;
}

const shownInList = ['name', 'dial_code'] as const;
const shownInField = ['dial_code'] as const;

/** A telephone number with the code of its country before it, unless it brings its own. */
export const CustomPhoneInput = (props: Props) => {
  const { title, uniqueId, isMandatory, phone, errorMessage, onPhoneNoChange } = props;
  return (
    <>
      <FieldLabel label={title} isMandatory={isMandatory} />
      <LeftToRightView style={styles.row}>
        {!bringsDialCode(phone.phoneNumber) && (
          <View style={styles.code}>
            <CustomLabeledDropdown<DialCodeEntry>
              uniqueId={uniqueId}
              spokenLabel={title}
              dataSource={getCountryCodes()}
              displayKey={shownInList}
              displayLabel={shownInField}
              defaultValue={phone.dialCode}
              showLogoRight
              onSelectItem={(_id, { dial_code: dialCode }) => onPhoneNoChange({ ...phone, dialCode })}
            />
          </View>
        )}
        <View style={styles.number}>
          <TextInputWithLabel
            uniqueId={uniqueId}
            spokenLabel={title}
            defaultValue={phone.phoneNumber}
            placeHolder={localeStrings.enterMobileNumberText}
            keyboardType={KeyboardType.PhonePad}
            onChangeText={(_id, typed) => onPhoneNoChange({ ...phone, phoneNumber: toPlainDigits(typed) })}
          />
        </View>
      </LeftToRightView>
      <InputValidationErrorMessage errorMessage={errorMessage} />
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  code: { width: 84 },
  number: { flex: 1 },
});
