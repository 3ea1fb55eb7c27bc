import { localeStrings } from '../../localization/localeStrings';

const keys = {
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
  const key = keys[severity.toLowerCase() as keyof typeof keys] as (typeof keys)['low'] | undefined;
  return key && localeStrings[key];
};
