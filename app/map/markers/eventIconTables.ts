/** How an event is drawn. */
export interface EventIconEntry {
  /** The picture on the map, a key of `images`. */
  name: string;
  /** The same picture on a card, a key of `EventCardIcons`. */
  path: string;
}

/** The categories and places that share an icon, by the icon's key. */
const names = {
  AirAccident: 'aircraft_accident',
  AirPollution: 'air_pollution',
  AirQuality: 'air_quality',
  Airport: 'airport',
  AnimalIncident: 'animal_incident',
  Landslide: 'landslide',
  Assault: 'assault',
  Avalanche: 'avalanche',
  Bombing: 'bombing',
  ColdWave: 'cold_wave winter_storm_blizzard',
  CriminalActivity: 'theft criminal_activity sexual_assault terrorism hijacking',
  Drought: 'drought',
  Earthquake: 'earthquake',
  Epidemic: 'epidemic_and_pandemic',
  Fire: 'arson fire',
  Explosion: 'explosion',
  Flood: 'flood',
  GasLeak: 'gas_leak',
  GenericAlert: 'genericAlert',
  GenericFacility: 'genericFacility',
  GovtFacility: 'govtFacility',
  HazardousMaterials: 'hazardous_materials nbc_nuclear_biological_chemical',
  HeatWave: 'heat_wave',
  HeavyRain: 'heavy_rain',
  HomeOffice: 'homeOffice',
  Home: 'home',
  Homicide: 'homicide',
  Hurricane: 'hurricane',
  Infestation: 'infestation',
  LowWater: 'low_water',
  MilitaryAction: 'military_action',
  MissingPerson: 'missing_person',
  Network: 'network',
  OilSpill: 'oil_spill',
  PoorVisibility: 'poor_visibility',
  PowerOutage: 'power_outage',
  Protest: 'protest',
  RailAccident: 'rail_accident',
  RailStation: 'rail_station',
  Riot: 'riot',
  RoadAccident: 'road_accident',
  Shelter: 'shelter',
  Shipwreck: 'maritime_accident',
  Shooting: 'shooting mass_shooting',
  Spill: 'spill',
  Storm: 'storm',
  StructureCollapse: 'structure_collapse',
  StructureFire: 'structure_fire',
  TechnicalDisaster: 'technical_disaster',
  Tornado: 'tornado generic_severe_storm cyclone',
  Tsunami: 'tsunami',
  VolcanoAsh: 'volcano_ash',
  Volcano: 'volcano',
  Water: 'water',
  Wildfire: 'wildfire',
  Wind: 'wind',
  Work: 'work',
};

/** The icons of risk-intelligence categories and of places, to be found by name. */
export const EventIcons: readonly EventIconEntry[] = Object.freeze(
  Object.entries(names).flatMap(([path, list]) => list.split(' ').map((name) => ({ name, path }))),
);

/** The phenomena codes that share an icon. */
const codes = {
  coldWave: 'WW WS TSX UP ZY RZ SQ WC ZF BZ FZ EC FR',
  tornado: 'TO HI HU',
  storm: 'TSA SR SS MA SI RB SV SC TSG SW',
  wind: 'WI LW HW BW EW TR TI hurricFrcWnd HF GL',
  flood: 'FL FY FA FF CF',
  heavyRain: 'HY TSF',
  hurricane: 'TY TW TTP',
  tsunami: 'TS LS SU SE',
  water: 'RP TCL BH',
  poorVisibility: 'SM MS FG MF DS AS DU',
  volcanoAsh: 'NH AF',
  heatWave: 'HT EH',
  genericAlert: 'TWX TLC TLA TSL',
  avalanche: 'TAV',
  airQuality: 'TOZ',
  airPollution: 'TAP TAQ',
  shelter: 'TSP',
  fire: 'FW TFI',
  hazardousMaterials: 'TRH TNU THM',
  network: 'TNM',
  lowWater: 'LO',
  protest: 'TEV TEC TCD TAD TNO',
  missingPerson: 'TCA',
  airport: 'TAW',
  earthquake: 'TEQ',
};

const toEntry = (name: string): EventIconEntry => ({
  name,
  path: name.charAt(0).toUpperCase() + name.slice(1),
});

/** The icons of weather and feed events by phenomena code. */
export const EventIconsNew: Readonly<Record<string, EventIconEntry>> = Object.freeze(
  Object.fromEntries(
    Object.entries(codes).flatMap(([name, list]) => list.split(' ').map((code) => [code, toEntry(name)])),
  ),
);

const paths = {
  unrated: 'Unrated',
  low: 'Low',
  moderate: 'Moderate',
  medium: 'Medium',
  high: 'High',
  extreme: 'Extreme',
  emergency: 'Emergency',
  warning: 'Warning',
  whiteMarker: 'whiteMarker',
  blueMarker: 'blueMarker',
  travel: 'travel',
  placeMarker: 'placeMarker',
};

/** The markers of the map by marker key: the severities in lower case, and those that the map itself needs. */
export const EventMarkers: Readonly<Record<string, EventIconEntry>> = Object.freeze(
  Object.fromEntries(Object.entries(paths).map(([name, path]) => [name, { name, path }])),
);
