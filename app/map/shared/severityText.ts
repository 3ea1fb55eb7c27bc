import { localeStrings } from '../../localization/localeStrings';

/** The catalog's words, by what the services write. */
const RiskSeverityTexts = {
  low: 'LowSeverityText',
  minor: 'LowSeverityText',
  moderate: 'ModerateSeverityText',
  medium: 'MediumSeverityText',
  high: 'HighSeverityText',
  severe: 'HighSeverityText',
  extreme: 'ExtremeSeverityText',
  emergency: 'EmergencySeverityText',
} as const;

/** How bad an event is, in a word; nothing for one that nobody has rated. */
export const severityText = (severity = ''): string | undefined => {
  const key = RiskSeverityTexts[severity.toLowerCase() as keyof typeof RiskSeverityTexts] as
    (typeof RiskSeverityTexts)['low'] | undefined;
  return key && localeStrings[key];
};
