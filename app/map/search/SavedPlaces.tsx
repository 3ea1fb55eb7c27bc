import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { useLoaded } from '../../core/known/useLoaded';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { findRiskLevel } from '../../risk-intelligence/shared/loadPlaceReports';
import { SeverityColors } from '../markers/SeverityColors';
import { RiskPill } from '../panel/place/RiskPill';
import type { LocationSearchResult, PlaceOfInterest } from '../types';

interface SectionProps {
  title: string;
  /** Said when there is no row. */
  emptyText: string;
  id: string;
  children: ReactNode[];
}

const Section = ({ title, emptyText, id, children }: SectionProps) => (
  <View {...testProperties(`con${id}`, true)}>
    <Text kind="label" role="heading" id={`txt${id}`} style={styles.title}>
      {title}
    </Text>
    {children.length > 0 ? (
      children
    ) : (
      <Text kind="badge" id={`txt${id}Empty`} color="labelBlackRegular" style={styles.empty}>
        {emptyText}
      </Text>
    )}
  </View>
);

interface RowProps {
  id: string;
  name: string;
  color: keyof typeof Colors;
  onPress: () => void;
  children?: ReactNode;
}

const PlaceRow = ({ id, name, color, onPress, children }: RowProps) => (
  <Touchable {...testProperties(`con${id}`, true)} role="button" style={styles.row} onPress={onPress}>
    <View style={[styles.icon, { backgroundColor: Colors[color] }]}>
      <SVGImageAssets.World width={20} height={20} />
    </View>
    <Text id={`txt${id}`} numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {children}
  </Touchable>
);

/** The level as the service has it now. The kept one is that of the day on which somebody has opened the place. */
const RiskToday = ({ place, id }: { place: PlaceOfInterest; id: string }) => {
  const { code, name, type, center: centerPoint } = place;
  const { value } = useLoaded(() => findRiskLevel({ code, name, type, centerPoint }), `${code} ${name}`);
  const level = value?.toLowerCase();
  return level ? <RiskPill id={id} level={level} color={SeverityColors[level]} /> : null;
};

interface Props {
  onPickRecent: (place: LocationSearchResult) => void;
  onPickPlaceOfInterest: (place: PlaceOfInterest) => void;
}

/** The last searches, and the places that the person has bookmarked. */
export const SavedPlaces = ({ onPickRecent, onPickPlaceOfInterest }: Props) => {
  const { recentSearches, placesOfInterest } = useAppSelector((state) => state.locationSearchReducer);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <Section
        id="RecentSearches"
        title={localeStrings.recentSearchesText}
        emptyText={localeStrings.noRecentSearchesText}
      >
        {recentSearches.map((place, index) => (
          <PlaceRow
            key={place.name}
            id={`RecentSearch${index}`}
            name={place.name}
            color="eventBullet"
            onPress={() => onPickRecent(place)}
          />
        ))}
      </Section>
      <Section
        id="PlacesOfInterest"
        title={localeStrings.placesOfInterestText}
        emptyText={localeStrings.noSavedPOIText}
      >
        {placesOfInterest.map((place, index) => (
          <PlaceRow
            key={`${place.type} ${place.name}`}
            id={`PlaceOfInterest${index}`}
            name={place.name}
            color="primary"
            onPress={() => onPickPlaceOfInterest(place)}
          >
            <RiskToday id={`PlaceOfInterestSeverity${index}`} place={place} />
          </PlaceRow>
        ))}
      </Section>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { paddingBottom: 50 },
  title: { paddingHorizontal: 18, paddingTop: 22, paddingBottom: 8, letterSpacing: 1 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 18 },
  icon: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: 16,
    borderRadius: 12,
  },
  name: { flex: 1 },
  empty: { paddingHorizontal: 18, paddingVertical: 8 },
});
