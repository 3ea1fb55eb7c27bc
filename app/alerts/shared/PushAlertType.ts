/** The kinds of pushed alerts that are told apart. Any other text counts as an emergency. */
export const PushAlertType = Object.freeze({
  RiskIntelligenceAlert: 'RiskIntelligenceAlert',
  ArdenixGeneral: 'ArdenixGeneral',
  ArdenixEmergency: 'ArdenixEmergency',
  Weather: 'Weather',
  WeatherGeneral: 'WeatherGeneral',
  WeatherEmergency: 'WeatherEmergency',
} as const);
