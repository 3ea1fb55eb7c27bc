import type { ImageSourcePropType } from 'react-native';

import { type EventIconEntry, EventIcons, EventIconsNew, EventMarkers } from './eventIconTables';

type Pictures = Readonly<Record<string, ImageSourcePropType>>;

/** The pictures of events and markers, by the `path` of their rows in the icon tables. */
export const EventCardIcons: Pictures = Object.freeze({
  Emergency: require('../../assets/images/ardenixEvents/markers/extreme.png'),
  Extreme: require('../../assets/images/ardenixEvents/markers/extreme.png'),
  High: require('../../assets/images/ardenixEvents/markers/high.png'),
  Medium: require('../../assets/images/ardenixEvents/markers/medium.png'),
  Moderate: require('../../assets/images/ardenixEvents/markers/moderate.png'),
  Low: require('../../assets/images/ardenixEvents/markers/low.png'),
  Unrated: require('../../assets/images/ardenixEvents/markers/unrated.png'),
  Warning: require('../../assets/images/ardenixEvents/markers/warningSign.png'),
  whiteMarker: require('../../assets/images/ardenixEvents/markers/whiteMarker.png'),
  blueMarker: require('../../assets/images/ardenixEvents/markers/blueMarker.png'),
  travel: require('../../assets/images/ardenixEvents/markers/travel.png'),
  placeMarker: require('../../assets/images/ardenixEvents/markers/placeMarker.png'),
  person: require('../../assets/images/ardenixEvents/markers/person.png'),
  AirAccident: require('../../assets/images/ardenixEvents/icons/Air_Accident.png'),
  AirPollution: require('../../assets/images/ardenixEvents/icons/Air_Pollution.png'),
  AirQuality: require('../../assets/images/ardenixEvents/icons/Air_Quality.png'),
  Airport: require('../../assets/images/ardenixEvents/icons/Airport.png'),
  AnimalIncident: require('../../assets/images/ardenixEvents/icons/Animal_Incident.png'),
  Assault: require('../../assets/images/ardenixEvents/icons/Assault.png'),
  Avalanche: require('../../assets/images/ardenixEvents/icons/Avalanche.png'),
  Bombing: require('../../assets/images/ardenixEvents/icons/Bombing.png'),
  ColdWave: require('../../assets/images/ardenixEvents/icons/ColdWave.png'),
  CriminalActivity: require('../../assets/images/ardenixEvents/icons/Criminal_Activity.png'),
  Drought: require('../../assets/images/ardenixEvents/icons/Drought.png'),
  Earthquake: require('../../assets/images/ardenixEvents/icons/Earthquake.png'),
  Epidemic: require('../../assets/images/ardenixEvents/icons/Epidemic.png'),
  Explosion: require('../../assets/images/ardenixEvents/icons/Explosion.png'),
  Fire: require('../../assets/images/ardenixEvents/icons/Fire.png'),
  Flood: require('../../assets/images/ardenixEvents/icons/Flood.png'),
  GasLeak: require('../../assets/images/ardenixEvents/icons/Gas_Leak.png'),
  GenericAlert: require('../../assets/images/ardenixEvents/icons/Generic_Alert.png'),
  GenericNotice: require('../../assets/images/ardenixEvents/icons/Generic_Notice.png'),
  GenericFacility: require('../../assets/images/ardenixEvents/icons/Generic_Facility.png'),
  GovtFacility: require('../../assets/images/ardenixEvents/icons/Govt_Public_Facility.png'),
  HazardousMaterials: require('../../assets/images/ardenixEvents/icons/Hazardous_Materials.png'),
  HeatWave: require('../../assets/images/ardenixEvents/icons/Heat_Wave.png'),
  HeavyRain: require('../../assets/images/ardenixEvents/icons/Heavy_Rain.png'),
  HomeOffice: require('../../assets/images/ardenixEvents/icons/Home_Office.png'),
  Home: require('../../assets/images/ardenixEvents/icons/Home.png'),
  Homicide: require('../../assets/images/ardenixEvents/icons/Homicide.png'),
  Hurricane: require('../../assets/images/ardenixEvents/icons/Hurricane.png'),
  Infestation: require('../../assets/images/ardenixEvents/icons/Infestation.png'),
  LowWater: require('../../assets/images/ardenixEvents/icons/Low_Water.png'),
  MilitaryAction: require('../../assets/images/ardenixEvents/icons/Military_Action.png'),
  MissingPerson: require('../../assets/images/ardenixEvents/icons/Missing_Person.png'),
  Network: require('../../assets/images/ardenixEvents/icons/Network.png'),
  OilSpill: require('../../assets/images/ardenixEvents/icons/Oil_Spill.png'),
  PoorVisibility: require('../../assets/images/ardenixEvents/icons/Poor_Visibility.png'),
  Protest: require('../../assets/images/ardenixEvents/icons/Protest.png'),
  RailAccident: require('../../assets/images/ardenixEvents/icons/Rail_Accident.png'),
  RailStation: require('../../assets/images/ardenixEvents/icons/Rail_Station.png'),
  Riot: require('../../assets/images/ardenixEvents/icons/Riot.png'),
  RoadAccident: require('../../assets/images/ardenixEvents/icons/Road_Accident.png'),
  Shelter: require('../../assets/images/ardenixEvents/icons/Shelter_In_Place.png'),
  Shipwreck: require('../../assets/images/ardenixEvents/icons/Shipwreck.png'),
  Shooting: require('../../assets/images/ardenixEvents/icons/Shooting.png'),
  Spill: require('../../assets/images/ardenixEvents/icons/Spill.png'),
  Storm: require('../../assets/images/ardenixEvents/icons/Storm.png'),
  StructureCollapse: require('../../assets/images/ardenixEvents/icons/Structure_Collapse.png'),
  StructureFire: require('../../assets/images/ardenixEvents/icons/Structure_Fire.png'),
  TechnicalDisaster: require('../../assets/images/ardenixEvents/icons/Technical_Disaster.png'),
  Tornado: require('../../assets/images/ardenixEvents/icons/Tornado.png'),
  Tsunami: require('../../assets/images/ardenixEvents/icons/Tsunami.png'),
  VolcanoAsh: require('../../assets/images/ardenixEvents/icons/Volcano_Ash.png'),
  Volcano: require('../../assets/images/ardenixEvents/icons/Volcano.png'),
  Water: require('../../assets/images/ardenixEvents/icons/Water_Generic.png'),
  Wildfire: require('../../assets/images/ardenixEvents/icons/Wildfire.png'),
  Wind: require('../../assets/images/ardenixEvents/icons/Wind.png'),
  Work: require('../../assets/images/ardenixEvents/icons/Work.png'),
  Landslide: require('../../assets/images/ardenixEvents/icons/Landslide.png'),
  PowerOutage: require('../../assets/images/ardenixEvents/icons/PowerOutage.png'),
  Hotel: require('../../assets/images/ardenixEvents/icons/Hotel.png'),
});

/** Where the person is, the stops of an itinerary, and what a community tells: its events are of no kind that the tables know. */
const others: EventIconEntry[] = [
  { name: 'person', path: 'person' },
  { name: 'hotel', path: 'Work' },
  { name: 'airport', path: 'Airport' },
  { name: 'genericNotice', path: 'GenericNotice' },
];

const rows = [...Object.values(EventMarkers), ...Object.values(EventIconsNew), ...EventIcons, ...others];

/** Every picture that a layer or a feature of the map names, by that name. */
export const images = Object.freeze(
  Object.fromEntries(rows.map(({ name, path }) => [name, EventCardIcons[path]])),
) as Readonly<Record<string, ImageSourcePropType>>;
