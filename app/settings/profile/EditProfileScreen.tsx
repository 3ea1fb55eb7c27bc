import { useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { FormScrollView } from '../../components/forms/FormScrollView';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loader, Loading } from '../../components/screen/Loading';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { showToast } from '../../components/toast/toasts';
import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { storedFlag } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import type { AppDispatch } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { CardContainer, Header } from '../kit/CardContainer';
import type { ContactProfile, ContactProfileForm } from '../types';
import { setDefaultValueToContact } from './changeContact';
import { DeviceDetailsSection } from './DeviceDetailsSection';
import { GeneralDetailsSection } from './GeneralDetailsSection';
import { loadProfilePage, updateProfilePageData } from './profileService';
import { isValidDetailsEntered, withoutBegunDevices } from './profileValidation';

interface LoadedPage {
  form: ContactProfileForm;
  contact: ContactProfile;
}

const readLoadedPage = (): LoadedPage | undefined => {
  const { profilePageFields: form, profilePageFieldValues } =
    currentStore.getState().ProfileManagementReducer;
  if (Array.isArray(form) || Array.isArray(profilePageFieldValues)) return undefined;
  return { form, contact: setDefaultValueToContact(profilePageFieldValues, form.general) };
};

/** Only what has come fresh from the portal is edited: an old record would go over a newer one. */
const fetchPage = async (dispatch: AppDispatch): Promise<LoadedPage | 'failed'> => {
  const isLoaded = await dispatch(loadProfilePage()).catch(() => false);
  return (isLoaded && readLoadedPage()) || 'failed';
};

const useProfile = () => {
  const dispatch = useAppDispatch();
  const [page, setPage] = useState<LoadedPage | 'failed'>();
  const load = () => fetchPage(dispatch).then(setPage);
  useEffect(() => void fetchPage(dispatch).then(setPage), [dispatch]);
  const change = (edit: (profile: ContactProfile) => ContactProfile): void =>
    setPage((present) =>
      typeof present === 'object' ? { ...present, contact: edit(present.contact) } : present,
    );
  return { page, load, change };
};

const failureText = (status?: number): string =>
  status === undefined
    ? `${localeStrings.profileUpdateFailure}.`
    : `${localeStrings.profileUpdateFailure} (${status}).`;

const remember = (isInProgress: boolean): Promise<boolean> =>
  attempt('PROFILE: registration', () =>
    storedFlag.write(StorageKeys.IS_REGISTRATION_IN_PROGRESS, isInProgress),
  );

const longestCoverMs = 20_000;

/** The form is covered while the portal answers, but never for longer than a person waits. */
const useCover = (isWaiting: boolean): boolean => {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setIsOver(true), longestCoverMs);
    return () => {
      clearTimeout(timer);
      setIsOver(false);
    };
  }, [isWaiting]);
  return isWaiting && !isOver;
};

/** The contact that is in the form; none when the form has gone. */
const useShown = (contact?: ContactProfile) => {
  const shown = useRef<ContactProfile>(undefined);
  useEffect(() => {
    shown.current = contact;
    return () => {
      shown.current = undefined;
    };
  }, [contact]);
  return shown;
};

const Title = () => (
  <View style={styles.title}>
    <Text kind="title">{localeStrings.profile}</Text>
    <SVGImageAssets.EditProfileImage {...testProperties('imgProfileImage')} />
  </View>
);

interface FormProps extends LoadedPage {
  refusals: number;
  change: (edit: (profile: ContactProfile) => ContactProfile) => void;
}

const Form = ({ form, contact, refusals, change }: FormProps) => {
  const { timeZones, languages, pagerCarrierData } = useAppSelector(
    (state) => state.ProfileManagementReducer,
  );
  const shared = { profile: contact, showValidationError: refusals > 0, onChange: change };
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
  isSaving: boolean;
  onCancel?: () => void;
  onDone?: () => void;
}

const Buttons = ({ isSaving, onCancel, onDone }: ButtonsProps) => (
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
);

/** What the organisation's portal knows of a traveller. The end of a registration leads here, too. */
export const EditProfileScreen = ({ navigation, fromScreen }: ScreenProps<'EditProfile'>) => {
  const isRegistration = fromScreen === Constants.REGISTRATION_SCREEN;
  const dispatch = useAppDispatch();
  const { page, load, change } = useProfile();
  const loaded = typeof page === 'object' ? page : undefined;
  const [refusals, setRefusals] = useState(0);
  const [isSaving, setIsSaving] = useState(false);
  const isCovered = useCover(isSaving);
  const shown = useShown(loaded?.contact);
  useEffect(() => {
    if (isRegistration) void remember(true);
  }, [isRegistration]);

  const leave = async (saved: ContactProfile): Promise<void> => {
    showToast('success', localeStrings.profileSuccessfullyUpdated);
    await remember(false);
    // After a slow answer the person may have gone, or typed on.
    if (shown.current !== saved) return;
    if (isRegistration) navigation.navigate(screenNames.ArdenixRegisterSuccess);
    else navigation.goBack();
  };
  const save = async ({ form, contact }: LoadedPage): Promise<void> => {
    const { timeZones, languages } = currentStore.getState().ProfileManagementReducer;
    const isValid = isValidDetailsEntered({ ...form, timeZones, languages }, contact);
    setRefusals((times) => (isValid ? 0 : times + 1));
    if (!isValid || isSaving) return;
    setIsSaving(true);
    // Saving it is what completes a registration.
    const filled = withoutBegunDevices(contact, form.devices);
    const saved = isRegistration ? { ...filled, registrationIncomplete: false } : filled;
    const status = await dispatch(updateProfilePageData(saved));
    setIsSaving(false);
    if (status === HttpStatusCode.SUCCESS) await leave(contact);
    else showToast('error', failureText(status));
  };
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      {!page && <Loading />}
      {page === 'failed' && <LoadFailed onRetry={load} />}
      {loaded && <Form {...loaded} refusals={refusals} change={change} />}
      <Buttons
        isSaving={isSaving}
        onCancel={isRegistration ? undefined : navigation.goBack}
        onDone={loaded && (() => void save(loaded))}
      />
      <Loader visible={isCovered} />
    </KeyboardAvoidingView>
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
  buttons: {
    flexDirection: 'row',
    gap: Margin.Regular,
    padding: Padding.Medium,
    backgroundColor: Colors.white,
    boxShadow: '0px -2px 5px rgba(0,0,0,0.2)',
  },
  cancel: { flex: 1, marginTop: 0 },
  done: { flex: 2, marginTop: 0 },
});
