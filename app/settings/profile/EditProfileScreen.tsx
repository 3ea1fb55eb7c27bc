import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { FormScrollView } from '../../components/forms/FormScrollView';
import { AboveKeyboard } from '../../components/screen/AboveKeyboard';
import { Loader } from '../../components/screen/Loading';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { CardContainer, Header } from '../kit/CardContainer';
import type { ContactProfile } from '../types';
import { DeviceDetailsSection } from './DeviceDetailsSection';
import type { FieldProblems } from './fieldProblems';
import { GeneralDetailsSection } from './GeneralDetailsSection';
import { RegistrationExits } from './RegistrationExits';
import { type LoadedPage, useProfilePage } from './useProfilePage';
import { rememberRegistration, useSaving } from './useSaving';

const Title = () => (
  <View style={styles.title}>
    <Text kind="title">{localeStrings.profile}</Text>
    <SVGImageAssets.EditProfileImage {...testProperties('imgProfileImage')} />
  </View>
);

interface FormProps extends LoadedPage {
  refusals: number;
  isIncomplete: boolean;
  problems?: FieldProblems;
  change: (edit: (profile: ContactProfile) => ContactProfile) => void;
}

const Form = ({ form, contact, refusals, isIncomplete, problems, change }: FormProps) => {
  const { timeZones, languages, pagerCarrierData } = useAppSelector(
    (state) => state.ProfileManagementReducer,
  );
  const shared = { profile: contact, showValidationError: isIncomplete, problems, onChange: change };
  return (
    <FormScrollView refusals={refusals} contentContainerStyle={styles.content}>
      <Title />
      {form.general.length > 0 && (
        <CardContainer
          header={<Header automationId="PersonalDetails" title={localeStrings.personalDetails} />}
        >
          {[
            <View key="rows" style={styles.rows}>
              <GeneralDetailsSection {...shared} rows={form.general} lists={{ timeZones, languages }} />
            </View>,
          ]}
        </CardContainer>
      )}
      {form.devices.length > 0 && (
        <CardContainer header={<Header automationId="DeviceDetails" title={localeStrings.deviceDetails} />}>
          {[
            <View key="rows" style={styles.rows}>
              <DeviceDetailsSection {...shared} rows={form.devices} carriers={pagerCarrierData} />
            </View>,
          ]}
        </CardContainer>
      )}
    </FormScrollView>
  );
};

interface ButtonsProps {
  /** Above the others. */
  exits: ReactNode;
  isSaving: boolean;
  onCancel?: () => void;
  onDone?: () => void;
}

const Buttons = ({ exits, isSaving, onCancel, onDone }: ButtonsProps) => (
  <View style={styles.bar}>
    {exits}
    <View style={styles.buttons}>
      {onCancel && (
        <Button
          automationId="CancelButton"
          look="quiet"
          text={localeStrings.cancel}
          buttonStyle={styles.cancel}
          handlePress={onCancel}
        />
      )}
      {onDone && (
        <Button
          automationId="DoneButton"
          text={localeStrings.doneButtonText}
          isBusy={isSaving}
          buttonStyle={styles.done}
          handlePress={onDone}
        />
      )}
    </View>
  </View>
);

/** What the organisation's portal knows of a traveller. The end of a registration leads here, too. */
export const EditProfileScreen = (props: ScreenProps<'EditProfile'>) => {
  const { navigation, fromScreen } = props;
  const isRegistration = fromScreen === Constants.REGISTRATION_SCREEN;
  const { page, loadAgain, change } = useProfilePage(props);
  const { value: loaded } = page;
  const { save, isSending, ...saving } = useSaving(props, loaded?.contact);
  const isStuck = (!loaded && page.load === 'failed') || saving.hasFailed;
  useEffect(() => {
    if (isRegistration) void rememberRegistration(true);
  }, [isRegistration]);
  return (
    <AboveKeyboard style={styles.page}>
      <WhenKnown of={page} none={null} onRetry={loadAgain}>
        {(known) => <Form {...known} {...saving} change={change} />}
      </WhenKnown>
      <Buttons
        exits={isRegistration && isStuck && <RegistrationExits navigation={navigation} />}
        isSaving={isSending}
        onCancel={isRegistration ? undefined : navigation.goBack}
        onDone={loaded && (() => void save(loaded))}
      />
      <Loader visible={isSending} />
    </AboveKeyboard>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  content: { paddingBottom: Margin.XLarge },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: Margin.Medium,
    paddingHorizontal: Margin.XLarge,
  },
  rows: { padding: Padding.Medium },
  bar: {
    gap: Margin.Regular,
    padding: Padding.Medium,
    backgroundColor: Colors.white,
    boxShadow: '0px -2px 5px rgba(0,0,0,0.2)',
  },
  buttons: { flexDirection: 'row', gap: Margin.Regular },
  cancel: { flex: 1, marginTop: 0 },
  done: { flex: 2, marginTop: 0 },
});
