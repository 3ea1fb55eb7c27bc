import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PageHeader } from '../../components/screen/PageHeader';
import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import { Margin, spaceBelowPage } from '../../components/styles/sizes';
import { automationText } from '../../components/styles/testProperties';
import { showToast } from '../../components/toast/toasts';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { readStoredJson, storedFlag } from '../../core/settings/readStoredJson';
import { changeContactCardLocation } from '../../core/settings/settingsReducer';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { links } from '../../platform/device/links';
import { CardContainer, Header } from '../kit/CardContainer';
import { SectionItem } from '../kit/SectionItem';
import { filterData, numberOfOffices, type SupportContact } from './filterData';

const ids = automationText.appSettings;

export const GotoEmail = (address: string): Promise<void> => links.open(`mailto:${address}`);

const write = (address: string): void =>
  void GotoEmail(address).catch(() => showToast('error', localeStrings.genericErrorMessage));

const spinnerMs = 500;

/** Holds for the moment in which the card changes. */
const useBriefSpinner = (): [isToggling: boolean, start: () => void] => {
  const [isToggling, setIsToggling] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const start = (): void => {
    setIsToggling(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsToggling(false), spinnerMs);
  };
  return [isToggling, start];
};

/** The contact of the brand, and the way to its next office where there are several. */
const useContact = (): { contact: SupportContact; goToNext?: () => void } => {
  const dispatch = useAppDispatch();
  const isUnitedStates = useAppSelector((state) => state.settingsReducer.contactCardLocation);
  const [indexNumber, setIndexNumber] = useState(0);
  useEffect(() => {
    const restore = async (): Promise<void> => {
      const stored = await readStoredJson<boolean>(StorageKeys.CONTACT_CARD_LOCATION);
      if (typeof stored === 'boolean') dispatch(changeContactCardLocation(stored));
    };
    void attempt('SUPPORT', restore);
  }, [dispatch]);
  const changeCountry = (): void => {
    dispatch(changeContactCardLocation(!isUnitedStates));
    void attempt('SUPPORT', () => storedFlag.write(StorageKeys.CONTACT_CARD_LOCATION, !isUnitedStates));
  };
  const changeOffice = (): void => setIndexNumber((indexNumber + 1) % numberOfOffices);
  const goToNext = featureManager.IsVynApp ? changeOffice : changeCountry;
  return {
    contact: filterData(featureManager.IsArdenixApp, isUnitedStates, indexNumber),
    ...(!featureManager.IsArdenixApp && { goToNext }),
  };
};

const rowsOf = (contact: SupportContact, changeLocation?: () => void) => [
  <SectionItem
    key="location"
    automationId={ids.location}
    title={localeStrings.locationCountryHeader}
    description={contact.locationText}
    onPress={changeLocation}
  />,
  <SectionItem
    key="telephone"
    automationId={ids.telephone}
    title={contact.telephoneLabel}
    description={isolate(contact.telephoneText)}
    disableChevron
    onPress={() => GotoDialer(contact.dialerNumber)}
  />,
  <SectionItem
    key="email"
    automationId={ids.email}
    title={localeStrings.emailContactText}
    description={contact.emailAddress}
    disableChevron
    onPress={() => write(contact.emailAddress)}
  />,
];

const spinner = [<Spinner key="spinner" size="large" color={Colors.indicatorColor} style={{ margin: 60 }} />];

/** Whom to call or write to when the application gives trouble. */
export const ReportProblemScreen = ({ navigation }: ScreenProps<'ReportProblem'>) => {
  const { contact, goToNext } = useContact();
  const [isToggling, startSpinner] = useBriefSpinner();
  const changeLocation = (): void => {
    startSpinner();
    goToNext?.();
  };
  return (
    <View style={styles.page}>
      <PageHeader
        automationId="ReportProblem"
        title={localeStrings.reportAProblemText}
        onBack={navigation.goBack}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <CardContainer header={<Header automationId="ReportProblem" title={localeStrings.contactText} />}>
          {isToggling ? spinner : rowsOf(contact, goToNext && changeLocation)}
        </CardContainer>
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  content: { paddingTop: Margin.Tiny, paddingBottom: spaceBelowPage },
});
