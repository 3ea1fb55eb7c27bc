import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../../components/buttons/Touchable';
import { panelCardFrame } from '../../../components/cards/PanelCard';
import { WhenKnown } from '../../../components/screen/WhenKnown';
import { Colors } from '../../../components/styles/Colors';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { testProperties } from '../../../components/styles/testProperties';
import { Text } from '../../../components/text/Text';
import { useKnown } from '../../../core/known/useLoaded';
import { useAppDispatch, useAppSelector } from '../../../core/store/useAppSelector';
import { localeStrings } from '../../../localization/localeStrings';
import { loadCovidReport } from '../../../risk-intelligence/shared/loadPlaceReports';
import type { CovidReport } from '../../../risk-intelligence/shared/riskReports.types';
import { handleCovidDetails } from '../weatherReducer';
import { CovidSheet } from './CovidSheet';
import { InfectionRate } from './InfectionRate';
import { orDashes } from './orDashes';
import { RiskPill } from './RiskPill';
import { countryRiskSeverityColors } from './riskTables';
import { readCovidReport } from './shownPlaceCards';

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

const Figures = ({ report }: { report: CovidReport }) => {
  const dispatch = useAppDispatch();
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

/** The figures on COVID-19 in the selected country; a press shows the whole report. */
export const CovidCard = () => {
  const dispatch = useAppDispatch();
  const report = useKnown('covidReport', useAppSelector(readCovidReport));
  if (report.value) return <Figures report={report.value} />;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Name />
      </View>
      <WhenKnown isInCard of={report} none={null} onRetry={() => dispatch(loadCovidReport())}>
        {() => null}
      </WhenKnown>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { ...panelCardFrame, gap: 12, padding: 12, backgroundColor: Colors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  figure: { flex: 1, minWidth: 0 },
});
