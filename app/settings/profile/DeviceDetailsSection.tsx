import { KeyboardType } from '../../components/forms/KeyboardType';
import { TextInputWithLabel } from '../../components/forms/TextInputWithLabel';
import { localeStrings } from '../../localization/localeStrings';
import { DeviceType, ValueType } from '../contactWords';
import type { ContactDevice, ContactProfile, PagerCarrier, ProfileDeviceField } from '../types';
import { type DeviceValue, setDeviceFieldValue } from './changeContact';
import { CustomPhoneInput } from './CustomPhoneInput';
import { type FieldProblems, nameOfDevice } from './fieldProblems';
import { PortalListField } from './PortalListField';
import { parsePhoneNumber, valueForField } from './profileFormUtils';
import { getPagerCarriers } from './profileService';
import { deviceOf, errorMessage, kindOf, needsPin } from './profileValidation';

interface FieldProps {
  row: ProfileDeviceField;
  device?: ContactDevice;
  showError: boolean;
  /** What is wrong with the address. */
  problem?: string;
  carriers: readonly PagerCarrier[];
  onChange: (value: DeviceValue, valueType?: ValueType) => void;
}

const idOf = (row: ProfileDeviceField): string => String(row.deviceLabel.id);
const titleOf = (row: ProfileDeviceField): string => row.label || row.deviceLabel.name;

const PhoneField = ({ row, device, showError, problem, onChange }: FieldProps) => {
  const phone = parsePhoneNumber(device?.address);
  return (
    <CustomPhoneInput
      title={titleOf(row)}
      uniqueId={idOf(row)}
      isMandatory={row.isRequired}
      phone={phone}
      errorMessage={errorMessage(showError, row.isRequired, phone.phoneNumber) ?? problem}
      onPhoneNoChange={onChange}
    />
  );
};

const PagerFields = (props: FieldProps) => {
  const { row, device, showError, carriers, onChange } = props;
  const carrier = valueForField(carriers, device?.pagerCarrierId);
  return (
    <>
      <PhoneField {...props} />
      <PortalListField<PagerCarrier>
        load={getPagerCarriers}
        label={localeStrings.carrier}
        uniqueId={idOf(row)}
        isMandatoryField={row.isRequired}
        showLogoRight
        dataSource={carriers}
        displayKey={['displayName']}
        defaultValue={carrier}
        errorMessage={errorMessage(showError, row.isRequired, carrier)}
        onSelectItem={(_id, chosen) => onChange(chosen, ValueType.PagerCarrierId)}
      />
      <TextInputWithLabel
        label={localeStrings.pin}
        uniqueId={idOf(row)}
        isMandatoryField={row.isRequired}
        placeHolder={localeStrings.enterPIN}
        defaultValue={device?.pagerPin ?? ''}
        errorMessage={errorMessage(showError, needsPin(row, device), device?.pagerPin)}
        onChangeText={(_id, text) => onChange(text, ValueType.PagerPIN)}
      />
    </>
  );
};

const AddressField = ({ row, device, showError, problem, onChange }: FieldProps) => (
  <TextInputWithLabel
    label={titleOf(row)}
    uniqueId={idOf(row)}
    isMandatoryField={row.isRequired}
    placeHolder={row.deviceLabel.name || row.deviceLabel.displayName}
    keyboardType={row.deviceLabel.deviceType === DeviceType.Email ? KeyboardType.Email : KeyboardType.Default}
    defaultValue={device?.address}
    errorMessage={errorMessage(showError, row.isRequired, device?.address) ?? problem}
    onChangeText={(_id, text) => onChange(text)}
  />
);

const fields = { phone: PhoneField, pager: PagerFields, other: AddressField };

interface Props {
  rows: readonly ProfileDeviceField[];
  carriers: readonly PagerCarrier[];
  profile: ContactProfile;
  showValidationError: boolean;
  problems?: FieldProblems;
  onChange: (change: (profile: ContactProfile) => ContactProfile) => void;
}

/** The devices through which alerts reach the person. */
export const DeviceDetailsSection = (props: Props) => {
  const { rows, carriers, profile, showValidationError, problems, onChange } = props;
  return rows.map((row) => {
    const Field = fields[kindOf(row)];
    const device = deviceOf(row, profile);
    const isAsRefused = problems && deviceOf(row, problems.contact)?.address === device?.address;
    return (
      <Field
        key={row.id}
        row={row}
        device={device}
        carriers={carriers}
        showError={showValidationError}
        problem={isAsRefused ? problems.texts[nameOfDevice(row)] : undefined}
        onChange={(value, valueType) =>
          onChange((contact) => setDeviceFieldValue(contact, row.deviceLabel.id, value, valueType))
        }
      />
    );
  });
};
