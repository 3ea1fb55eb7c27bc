/** The marker keys of the severities, the worst last. */
export const severities = ['unrated', 'low', 'moderate', 'medium', 'high', 'extreme', 'emergency'] as const;

/** By marker key and by the severity word of a weather event. Any other word has no colour. */
export const SeverityColors: Readonly<Record<string, string>> = Object.freeze({
  unrated: '#5DC9D3',
  low: '#A0BC15',
  moderate: '#CCB90D',
  medium: '#F8B502',
  high: '#E58218',
  extreme: '#BC3440',
  emergency: '#BC3440',
  General: '#5DC9D3',
  Minor: '#A0BC15',
  Moderate: '#CCB90D',
  Severe: '#E58218',
  Extreme: '#BC3440',
  Emergency: '#BC3440',
});
