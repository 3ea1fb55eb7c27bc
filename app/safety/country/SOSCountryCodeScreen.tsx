import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { ChoiceRow } from '../../components/pickers/ChoiceRow';
import { PickerPage } from '../../components/pickers/PickerPage';
import { PageHeader } from '../../components/screen/PageHeader';
import { PickerSearchBar } from '../../components/search/PickerSearchBar';
import { NoResultFound } from '../../components/search/ResultsNotFound';
import { Text } from '../../components/text/Text';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useKeptState } from '../../core/navigation/screenMemory';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { isLongEnough, plainText, searchFor } from '../../core/utils/plainText';
import { nameCountries, type NamedCountry } from '../../localization/countryNames';
import { localeStrings } from '../../localization/localeStrings';
import { builtInEmergencyNumbers } from '../numbers/builtInEmergencyNumbers.data';
import { getEmergencyNumbersByCountryCode, showSOSModal } from '../sos/sosService';
import { showVizeZiduv } from '../state/sosReducer';

type SOSCountry = NamedCountry;

const shortestQuery = 3;

/** Two letters are too few to search for. A country that is called so, like "UK", comes first. */
export const filteredSOSCountryCode = (rows: readonly SOSCountry[], query: string): readonly SOSCountry[] => {
  const isMeant = searchFor(query);
  if (isLongEnough(query, shortestQuery))
    return rows.filter(({ name, code, words }) => isMeant(`${name} ${code}`, words));
  const called = plainText(query);
  const isCalledSo = ({ words = '' }: SOSCountry) => plainText(words).split(', ').includes(called);
  return query ? [...rows.filter(isCalledSo), ...rows.filter((row) => !isCalledSo(row))] : rows;
};

interface RowProps {
  country: SOSCountry;
  isChosen: boolean;
  onPress: () => void;
}

const SOSCountryCodeItem = ({ country: { code, name }, isChosen, onPress }: RowProps) => (
  <ChoiceRow id={`btn${code}`} markId={`optSOSCountry${code}`} isChosen={isChosen} onPress={onPress}>
    <Text kind="label" id={`txtSOSCountry${code}`} style={styles.name}>
      {name}
    </Text>
  </ChoiceRow>
);

/** A running timer's last seconds come back into sight, whichever way the person leaves. */
const useReturnToTimer = (): void => {
  const dispatch = useAppDispatch();
  const isWarning = useAppSelector((state) => state.sosReducer.isVizeZiduvWarning);
  const leave = useEffectEvent(() => {
    if (isWarning) dispatch(showVizeZiduv());
  });
  useEffect(() => () => leave(), []);
};

const keyOf = ({ code }: SOSCountry): string => code;

/** The country whose emergency numbers the SOS dialog offers. All of it lies on the phone. */
export const SOSCountryCodeScreen = ({ navigation }: ScreenProps<'SOSCountryCode'>) => {
  const dispatch = useAppDispatch();
  const { isVizeZiduvWarning, locationBySelectedCountry, sosSelectedCode } = useAppSelector(
    (state) => state.sosReducer,
  );
  const isTimerRunning = useAppSelector((state) => state.sosTimerReducer.isRun);
  const [countries] = useState(() => nameCountries(builtInEmergencyNumbers));
  const [query, setQuery] = useState('');
  const [chosen, setChosen] = useKeptState('chosen', () =>
    (sosSelectedCode ?? locationBySelectedCountry?.countryCode)?.toUpperCase(),
  );
  useReturnToTimer();
  const rows = filteredSOSCountryCode(countries, query);

  const select = () => {
    const country = countries.find(({ code }) => code === chosen);
    if (country) {
      void dispatch(getEmergencyNumbersByCountryCode({ countryCode: country.code, country: country.name }));
    }
    // A timer may end while the person looks for the country: its dialog is over then, but they still want to call.
    if (!isVizeZiduvWarning || !isTimerRunning) dispatch(showSOSModal(true));
    navigation.goBack();
  };
  return (
    <PickerPage
      items={rows}
      keyOf={keyOf}
      renderItem={({ item }) => (
        <SOSCountryCodeItem
          country={item}
          isChosen={item.code === chosen}
          onPress={() => setChosen(item.code)}
        />
      )}
      nothingFound={rows.length === 0 && <NoResultFound />}
      done={{
        automationId: 'SelectButton',
        text: localeStrings.countryCodeSOSSelectButton,
        handlePress: select,
      }}
    >
      <PageHeader
        automationId="SOSCountrySelect"
        title={localeStrings.locationCountryHeader}
        onBack={navigation.goBack}
      />
      <PickerSearchBar automationId="SOSCountrySearch" text={query} onChangeText={setQuery} />
    </PickerPage>
  );
};

const styles = StyleSheet.create({ name: { flex: 1 } });
