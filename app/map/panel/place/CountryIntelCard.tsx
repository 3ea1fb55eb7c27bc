import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { PanelCard, type PanelCardProps } from '../../../components/cards/PanelCard';
import { WhenKnown } from '../../../components/screen/WhenKnown';
import { testProperties } from '../../../components/styles/testProperties';
import { HtmlText } from '../../../components/text/HtmlText';
import type { Known } from '../../../core/known/types';
import { useKnown } from '../../../core/known/useLoaded';
import { authorizationManager } from '../../../core/network/authorizationManager';
import { PlaceTypes } from '../../../core/places/PlaceTypes';
import type { RootState } from '../../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../../core/store/useAppSelector';
import { loadReport } from '../../../risk-intelligence/shared/loadPlaceReports';
import { levelOfCity } from '../../../risk-intelligence/shared/RiskLevelIdNameMap';
import type { CountrySummary } from '../../../risk-intelligence/shared/riskReports.types';
import { SeverityColors } from '../../markers/SeverityColors';
import { retrievePlaceType } from '../../search/placesOfInterestStorage';
import { Title } from '../../shared/Title';
import { BookmarkButton } from './BookmarkButton';
import { CountryIcon } from './CountryIcon';
import { ProtectedReport } from './ProtectedReport';
import { RiskPill } from './RiskPill';
import { mayReport } from './shownPlaceCards';

/** The service's word on the selected country, city or region. */
const readSummary = ({ riskLineReducer }: RootState): CountrySummary => {
  const { selectedCountry, countrySummary, cityReport } = riskLineReducer;
  const isCountry = selectedCountry && retrievePlaceType(selectedCountry) === PlaceTypes.Country;
  return isCountry ? countrySummary : { summary: cityReport.overview, risk_level: levelOfCity(cityReport) };
};

/** Nobody asks for a place on which the person may read nothing. */
const useSummary = (): Known<CountrySummary | null> => {
  const isAllowed = useAppSelector(mayReport);
  const summary = useAppSelector(readSummary, shallowEqual);
  const known = useKnown('placeReport', summary.summary || summary.risk_level ? summary : null);
  return isAllowed ? known : { value: null, load: 'done' };
};

const Summary = ({ summary, risk_level: level }: CountrySummary) => {
  const word = (level || 'unrated').toLowerCase();
  return (
    <View style={styles.summary}>
      <RiskPill isLarge level={word} color={SeverityColors[word]} id="CountrySummaryRiskLevel" />
      {!!summary && (
        <View {...testProperties('conCountrySummaryDescription', true)}>
          <HtmlText html={summary} />
        </View>
      )}
    </View>
  );
};

/** Without an answer it isn't known, which is another thing than unrated. */
const severityOf = ({ value, load }: Known<CountrySummary | null>): string =>
  value?.risk_level || (load === 'failed' ? '' : 'unrated');

/** What to know about the place that was searched, and the way to find it again. */
export const CountryIntelCard = (card: PanelCardProps) => {
  const place = useAppSelector((state) => state.riskLineReducer.selectedCountry);
  const summary = useSummary();
  const dispatch = useAppDispatch();
  if (!place) return null;
  return (
    <PanelCard name="CountrySummary" handleId="conCountrySummaryHandle" {...card}>
      <View {...testProperties('conCountrySummaryHeading', true)} style={styles.top}>
        <View style={styles.title}>
          <Title isPlace title={place.name} icon={<CountryIcon />} automationId="CountrySummary" />
        </View>
        {/* The list of places says how high the risk is: it has to be known first. */}
        {(summary.value !== undefined || summary.load === 'failed') && (
          <BookmarkButton place={place} severity={severityOf(summary)} />
        )}
      </View>
      {summary.value === undefined && !authorizationManager.hasRiskAccess ? (
        <ProtectedReport />
      ) : (
        <WhenKnown isInCard of={summary} none={null} onRetry={() => dispatch(loadReport())}>
          {(known) => <Summary {...known} />}
        </WhenKnown>
      )}
    </PanelCard>
  );
};

const styles = StyleSheet.create({
  top: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, minWidth: 0 },
  summary: { gap: 12, marginTop: 12 },
});
