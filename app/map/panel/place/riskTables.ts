import type { ImageSourcePropType } from 'react-native';

import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { localeStrings } from '../../../localization/localeStrings';
import { EventCardIcons } from '../../markers/EventCardIcons';

/** What the rows of the risks card are called. */
export const RiskCategoryTexts: Readonly<Record<string, () => string>> = {
  conflict: () => localeStrings.RiskConflictText,
  crime: () => localeStrings.RiskCrimeText,
  political: () => localeStrings.RiskPoliticalText,
  terrorism: () => localeStrings.RiskTerrorismText,
  unrest: () => localeStrings.RiskUnrestText,
  natural: () => localeStrings.RiskNaturalText,
  health: () => localeStrings.RiskHealthText,
  travel: () => localeStrings.RiskTravelText,
  safety: () => localeStrings.riskSafetyText,
  arrival: () => localeStrings.riskArrivalText,
  calendar: () => localeStrings.riskCalendarText,
  getting_around: () => localeStrings.riskGettingAroundText,
};

/** What stands before them. */
export const RiskIcons: Readonly<Record<string, () => ImageSourcePropType | undefined>> = {
  conflict: () => EventCardIcons.MilitaryAction,
  crime: () => EventCardIcons.CriminalActivity,
  political: () => EventCardIcons.GovtFacility,
  terrorism: () => EventCardIcons.Bombing,
  unrest: () => EventCardIcons.Protest,
  natural: () => EventCardIcons.Earthquake,
  health: () => EventCardIcons.Epidemic,
  travel: () => EventCardIcons.RoadAccident,
  safety: () => EventCardIcons.GenericAlert,
  arrival: () => EventCardIcons.Airport,
  calendar: () => SVGImageAssets.CalendarWhite.source(),
  getting_around: () => EventCardIcons.RailStation,
};

/** The level of a risk, by its lower-case word. */
export const countryRiskSeverityColors: Readonly<Record<string, string>> = {
  low: '#A0BC15',
  medium: '#F8B502',
  moderate: '#D4B80B',
  high: '#E58218',
  extreme: '#BC3440',
};
