import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../../components/buttons/Touchable';
import { panelCardFrame } from '../../../components/cards/PanelCard';
import { LoadFailed } from '../../../components/screen/LoadFailed';
import { Loading } from '../../../components/screen/Loading';
import { Colors } from '../../../components/styles/Colors';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { testProperties } from '../../../components/styles/testProperties';
import { Text } from '../../../components/text/Text';
import { useAppDispatch, useAppSelector } from '../../../core/store/useAppSelector';
import { localeStrings } from '../../../localization/localeStrings';
import { loadCovidReport } from '../../../risk-intelligence/shared/loadPlaceReports';
import { handleCovidDetails } from '../weatherReducer';
import { CovidSheet } from './CovidSheet';
import { InfectionRate } from './InfectionRate';
import { orDashes } from './orDashes';
import { RiskPill } from './RiskPill';
import { countryRiskSeverityColors } from './riskTables';

const Figure = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.figure}>
    <Text kind="caption">{label}</Text>
    <Text kind="label">{value}</Text>
  </View>
);

const Name = () => (
  <>
    <SVGImageAssets.CovidVirusIcon width={24} height={24} />
    <Text kind="label" style={styles.name}>
      {localeStrings.covid19}
    </Text>
  </>
);

/** The report is on its way, or could not be had. */
const Pending = () => {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector((state) => state.riskLineReducer.isLoadingCovidCard);
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Name />
      </View>
      {isLoading ? (
        <View style={styles.wait}>
          <Loading />
        </View>
      ) : (
        <LoadFailed isInCard onRetry={() => dispatch(loadCovidReport())} />
      )}
    </View>
  );
};

/** The figures on COVID-19 in the selected country; a press shows the whole report. */
export const CovidCard = () => {
  const dispatch = useAppDispatch();
  const report = useAppSelector((state) => state.riskLineReducer.covidReport);
  if (Object.keys(report).length === 0) return <Pending />;
  const { cases, vaccinated, covid_risk_level: level } = report;
  return (
    <>
      <Touchable
        {...testProperties('concovidCardCard', true)}
        role="button"
        style={styles.card}
        onPress={() => dispatch(handleCovidDetails(true))}
      >
        <View style={styles.row}>
          <Name />
          <InfectionRate />
          <RiskPill
            level={level}
            color={countryRiskSeverityColors[level?.toLowerCase() ?? '']}
            id="CovidRisk"
          />
        </View>
        <View style={styles.row}>
          <Figure label={localeStrings.confirmedCases} value={orDashes(cases?.confirmed)} />
          <Figure label={localeStrings.deaths} value={orDashes(cases?.deaths)} />
          <Figure label={localeStrings.fullyVaccinated} value={orDashes(vaccinated?.fully?.percent, '%')} />
        </View>
      </Touchable>
      <CovidSheet />
    </>
  );
};

const styles = StyleSheet.create({
  card: { ...panelCardFrame, gap: 12, padding: 12, backgroundColor: Colors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  wait: { height: 60 },
  figure: { flex: 1, minWidth: 0 },
});
