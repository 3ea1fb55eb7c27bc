import { StyleSheet, View } from 'react-native';

import { PanelCard, type PanelCardProps } from '../../../components/cards/PanelCard';
import { LoadFailed } from '../../../components/screen/LoadFailed';
import { Loading } from '../../../components/screen/Loading';
import { HtmlText } from '../../../components/text/HtmlText';
import { PlaceTypes } from '../../../core/places/PlaceTypes';
import { useAppDispatch, useAppSelector } from '../../../core/store/useAppSelector';
import { loadReport } from '../../../risk-intelligence/shared/loadPlaceReports';
import { levelOfCity } from '../../../risk-intelligence/shared/RiskLevelIdNameMap';
import type { CountrySummary } from '../../../risk-intelligence/shared/riskReports.types';
import { SeverityColors } from '../../markers/SeverityColors';
import { retrievePlaceType } from '../../search/placesOfInterestStorage';
import { Title } from '../../shared/Title';
import { BookmarkButton } from './BookmarkButton';
import { CountryIcon } from './CountryIcon';
import { RiskPill } from './RiskPill';
import { mayReport } from './shownPlaceCards';

/** The service's word on the selected country, city or region; nothing for those that the person may not see. */
const useSummary = (): CountrySummary => {
  const isAllowed = useAppSelector(mayReport);
  const { selectedCountry, countrySummary, cityReport } = useAppSelector((state) => state.riskLineReducer);
  if (!isAllowed || !selectedCountry) return {};
  if (retrievePlaceType(selectedCountry) === PlaceTypes.Country) return countrySummary;
  return { summary: cityReport.overview, risk_level: levelOfCity(cityReport) };
};

const Summary = () => {
  const dispatch = useAppDispatch();
  const { summary, risk_level: level } = useSummary();
  const isAllowed = useAppSelector(mayReport);
  const { isloading, hasReportFailed } = useAppSelector((state) => state.riskLineReducer);
  if (!isAllowed) return null;
  if (summary || level) {
    const word = (level || 'unrated').toLowerCase();
    return (
      <View style={styles.summary}>
        <RiskPill isLarge level={word} color={SeverityColors[word]} id="CountrySummaryRiskLevel" />
        {!!summary && <HtmlText html={summary} />}
      </View>
    );
  }
  if (isloading)
    return (
      <View style={styles.wait}>
        <Loading />
      </View>
    );
  return hasReportFailed ? <LoadFailed isInCard onRetry={() => dispatch(loadReport())} /> : null;
};

/** What to know about the place that was searched, and the way to find it again. */
export const CountryIntelCard = (card: PanelCardProps) => {
  const place = useAppSelector((state) => state.riskLineReducer.selectedCountry);
  const { risk_level: level } = useSummary();
  const isLoading = useAppSelector((state) => state.riskLineReducer.isloading);
  if (!place) return null;
  return (
    <PanelCard name="CountrySummary" handleId="conCountrySummaryHandle" {...card}>
      <View style={styles.top}>
        <View style={styles.title}>
          <Title title={place.name} icon={<CountryIcon />} automationId="CountrySummary" />
        </View>
        {/* The list of places says how high the risk is: it has to be known first. */}
        {(level || !isLoading) && <BookmarkButton place={place} severity={level || 'unrated'} />}
      </View>
      <Summary />
    </PanelCard>
  );
};

const styles = StyleSheet.create({
  top: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, minWidth: 0 },
  wait: { height: 120 },
  summary: { gap: 12, marginTop: 12 },
});
