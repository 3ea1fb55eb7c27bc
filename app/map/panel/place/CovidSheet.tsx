import { StyleSheet, View } from 'react-native';

import { Text } from '../../../components/text/Text';
import { useAppDispatch, useAppSelector } from '../../../core/store/useAppSelector';
import { isolate } from '../../../core/utils/isolate';
import { localeStrings } from '../../../localization/localeStrings';
import { SeverityColors } from '../../markers/SeverityColors';
import { Title } from '../../shared/Title';
import { handleCovidDetails } from '../weatherReducer';
import { CountryIcon } from './CountryIcon';
import { InfectionRate } from './InfectionRate';
import { orDashes } from './orDashes';
import { ReportRecord } from './ReportRecord';
import { ReportSheet } from './ReportSheet';
import { isDarkLevel, RiskPill } from './RiskPill';

interface FigureProps {
  label: string;
  value: string;
  date?: string | null;
}

const showDate = (date?: string | null): string =>
  `${localeStrings.lastUpdatedText}: ${isolate(orDashes(date))}`;

const Figure = ({ label, value, date }: FigureProps) => (
  <View style={styles.figure}>
    <Text kind="label">{label}</Text>
    {date !== undefined && <Text kind="caption">{showDate(date)}</Text>}
    <Text>{value}</Text>
  </View>
);

const Cases = () => {
  const cases = useAppSelector((state) => state.riskLineReducer.covidReport.cases);
  return (
    <View style={styles.block}>
      <Text kind="heading">{localeStrings.cases}</Text>
      <Text kind="caption">{showDate(cases?.as_of_date)}</Text>
      <View style={styles.row}>
        <Figure label={localeStrings.confirmedCases} value={orDashes(cases?.confirmed)} />
        <Figure label={localeStrings.confirmedDeaths} value={orDashes(cases?.deaths)} />
      </View>
      <View style={styles.row}>
        <Figure label="Active Cases" value={orDashes(cases?.active)} />
        <Figure label="Recovered Cases" value={orDashes(cases?.recovered)} />
      </View>
    </View>
  );
};

const Vaccinated = () => {
  const { one_dose: once, fully } =
    useAppSelector((state) => state.riskLineReducer.covidReport.vaccinated) ?? {};
  return (
    <View style={styles.block}>
      <Text kind="heading">{localeStrings.vaccinated}</Text>
      <View style={styles.row}>
        <Figure
          label={localeStrings.partiallyVaccinated}
          value={orDashes(once?.percent, '%')}
          date={once?.as_of_date ?? null}
        />
        <Figure
          label={localeStrings.fullyVaccinated}
          value={orDashes(fully?.percent, '%')}
          date={fully?.as_of_date ?? null}
        />
      </View>
    </View>
  );
};

/** The whole report on COVID-19 in a country. */
export const CovidSheet = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.weatherReducer.showCovidDetails);
  const report = useAppSelector((state) => state.riskLineReducer.covidReport);
  const level = report.covid_risk_level;
  return (
    <ReportSheet
      isOpen={isOpen}
      title={localeStrings.covid19}
      id="CovidDetails"
      onClose={() => dispatch(handleCovidDetails())}
    >
      <Title isPlace title={report.name} icon={<CountryIcon />} automationId="CovidDetailCard" />
      <RiskPill
        isLarge
        level={level}
        color={SeverityColors[level?.toLowerCase() ?? '']}
        id="CovidRiskLabel"
        textId="CovidRiskLevel"
      >
        <InfectionRate isOnDark={isDarkLevel(level)} unknown="" />
      </RiskPill>
      <Cases />
      <Vaccinated />
      <ReportRecord title={localeStrings.overviewText} source={report.summary} />
      <ReportRecord title={localeStrings.restrictions} source={report.policy} />
      <ReportRecord title={localeStrings.resources} source={report.resources} />
      <ReportRecord title={localeStrings.cities} source={report.cities} />
      <ReportRecord title={localeStrings.regionsText} source={report.regions} />
      <ReportRecord title={localeStrings.hotspots} source={report.hotspots} />
      <ReportRecord title={localeStrings.domesticSituation} source={report.domestic_situation} />
      <ReportRecord title={localeStrings.internationalTravel} source={report.international_travel} />
      <ReportRecord title={localeStrings.domesticInfectionMap} source={report.domestic_infection_map} />
    </ReportSheet>
  );
};

const styles = StyleSheet.create({
  block: { gap: 8 },
  row: { flexDirection: 'row', gap: 12 },
  figure: { flex: 1, minWidth: 0 },
});
