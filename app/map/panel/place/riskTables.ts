import type { ImageSourcePropType } from 'react-native';

import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { localeStrings } from '../../../localization/localeStrings';
import { EventCardIcons } from '../../markers/EventCardIcons';

interface Category {
  name: () => string;
  icon: () => ImageSourcePropType | undefined;
}

/** What the rows of the risks card are called, and what stands before them. */
export const riskCategories: Readonly<Record<string, Category>> = {
  conflict: { name: () => localeStrings.RiskConflictText, icon: () => EventCardIcons.MilitaryAction },
  crime: { name: () => localeStrings.RiskCrimeText, icon: () => EventCardIcons.CriminalActivity },
  political: { name: () => localeStrings.RiskPoliticalText, icon: () => EventCardIcons.GovtFacility },
  terrorism: { name: () => localeStrings.RiskTerrorismText, icon: () => EventCardIcons.Bombing },
  unrest: { name: () => localeStrings.RiskUnrestText, icon: () => EventCardIcons.Protest },
  natural: { name: () => localeStrings.RiskNaturalText, icon: () => EventCardIcons.Earthquake },
  health: { name: () => localeStrings.RiskHealthText, icon: () => EventCardIcons.Epidemic },
  travel: { name: () => localeStrings.RiskTravelText, icon: () => EventCardIcons.RoadAccident },
  safety: { name: () => localeStrings.riskSafetyText, icon: () => EventCardIcons.GenericAlert },
  arrival: { name: () => localeStrings.riskArrivalText, icon: () => EventCardIcons.Airport },
  calendar: { name: () => localeStrings.riskCalendarText, icon: () => SVGImageAssets.CalendarWhite.source() },
  getting_around: {
    name: () => localeStrings.riskGettingAroundText,
    icon: () => EventCardIcons.RailStation,
  },
};

/** The level of a risk, by its lower-case word. */
export const countryRiskSeverityColors: Readonly<Record<string, string>> = {
  low: '#A0BC15',
  medium: '#F8B502',
  moderate: '#D4B80B',
  high: '#E58218',
  extreme: '#BC3440',
};
