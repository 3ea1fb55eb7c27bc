import type { WeatherAlert, WeatherFlood } from '../types';

type Point = [latitude: number, longitude: number];

/** Corners around a place, as parts of a degree north and east of it. */
const around = ([latitude, longitude]: Point, corners: Point[]) =>
  corners.map(([north, east]) => ({ lat: latitude + north, lon: longitude + east }));

const valley: Point[] = [
  [0.12, -0.1],
  [0.15, 0.02],
  [0.06, 0.14],
  [-0.08, 0.12],
  [-0.13, 0],
  [-0.05, -0.13],
  [0.12, -0.1],
];
const diamond: Point[] = [
  [0.05, 0],
  [0, 0.05],
  [-0.05, 0],
  [0, -0.05],
];

const river = (floodLocationName: string, floodSeverity: string): WeatherFlood => ({
  floodLocationId: floodLocationName.slice(0, 3).toUpperCase(),
  floodLocationName,
  floodSeverityCode: '1',
  floodSeverity,
  floodImmediateCauseCode: 'ER',
  floodImmediateCause: 'Excessive Rainfall',
  floodRecordStatusCode: 'NO',
  floodRecordStatus: 'A record flood is not expected',
});

interface Row extends WeatherAlert {
  at: Point;
  corners?: Point[];
  /** Hours until it is over; it has been over for a long time when negative. */
  ends?: number;
}

/** What a warning with its whole text has beside its own fields. */
const inFull = (description: string): Partial<WeatherAlert> => ({
  categories: [{ category: 'Met', categoryCode: 2 }],
  responseTypes: [{ responseType: 'Avoid', responseTypeCode: 5 }],
  urgency: 'Expected',
  urgencyCode: 2,
  certainty: 'Likely',
  certaintyCode: 2,
  areaTypeCode: 'C',
  source: 'National Weather Service',
  texts: [{ languageCode: 'en-US', description }],
});

const statement = {
  productIdentifier: 'SPS',
  significance: 'S',
  eventDescription: 'Special Weather Statement',
};
const flood = { productIdentifier: 'FLS', significance: 'W', eventDescription: 'River Flood Warning' };
const florida = { officeName: 'Melbourne', officeAdminDistrict: 'Florida', officeAdminDistrictCode: 'FL' };
const riverText =
  'The river is above its flood stage and goes on rising. Low roads and fields along it are under water. Turn around, do not drive through.';

const rows: Row[] = [
  {
    ...flood,
    ...inFull(riverText),
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d01',
    phenomena: 'FL',
    severity: 'Moderate',
    at: [43.08, -95.15],
    corners: valley,
    officeName: 'Sioux Falls',
    areaName: 'Clay County',
    adminDistrict: 'Iowa',
    headlineText: 'River Flood Warning until further notice',
    flood: river('Little Sioux River at Spencer', 'Moderate'),
  },
  {
    ...flood,
    ...inFull(riverText),
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d02',
    phenomena: 'AF',
    severity: 'Extreme',
    at: [37.785834, -122.406417],
    corners: diamond,
    officeName: 'San Francisco Bay Area',
    areaName: 'San Francisco',
    adminDistrict: 'California',
    headlineText: 'River Flood Warning in the city',
    flood: river('Mission Creek', 'Major'),
  },
  {
    ...flood,
    ...inFull(riverText),
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d03',
    phenomena: 'FL',
    severity: 'Severe',
    at: [43.55, -85.8],
    corners: valley,
    officeName: 'Grand Rapids',
    areaName: 'Newaygo County',
    adminDistrict: 'Michigan',
    headlineText: 'River Flood Warning for the Muskegon River',
    flood: river('Muskegon River near Croton', 'Major'),
  },
  {
    ...inFull('Snow and ice on the mountain roads. Plan on slippery conditions.'),
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d04',
    productIdentifier: 'WSW',
    significance: 'Y',
    eventDescription: 'Winter Weather Advisory',
    phenomena: 'WW',
    severity: 'Moderate',
    at: [38.03, -80.6],
    ends: -50_000,
    officeName: 'Charleston',
    areaName: 'Western Greenbrier',
    adminDistrict: 'West Virginia',
  },
  {
    ...inFull('Waves of 15 to 20 feet along the north shore. Stay out of the water.'),
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d05',
    productIdentifier: 'CFW',
    significance: 'W',
    eventDescription: 'High Surf Warning',
    phenomena: 'SU',
    severity: 'Extreme',
    at: [20.8, -156.18],
    ends: -50_000,
    officeName: 'Honolulu',
    areaName: 'Maui',
    adminDistrict: 'Hawaii',
  },
  {
    ...inFull('A test of the warning system. Nothing is to be done.'),
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d06',
    productIdentifier: 'FLS',
    significance: 'W',
    eventDescription: 'Exercise',
    phenomena: 'TWX',
    severity: 'General',
    at: [36.2069, -81.6678],
    corners: diamond,
    officeName: 'Blacksburg',
    areaName: 'Watauga County',
    adminDistrict: 'North Carolina',
  },
  {
    ...statement,
    ...florida,
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d07',
    phenomena: 'GL',
    severity: 'Minor',
    at: [29.2858, -81.0559],
  },
  {
    ...statement,
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d08',
    eventDescription: 'Special Weather Statement!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!!',
    phenomena: 'FW',
    severity: 'Severe',
    at: [35.994, -78.8986],
    officeName: 'Raleigh',
  },
  {
    ...statement,
    ...florida,
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d09',
    phenomena: 'TSL',
    severity: 'Severe',
    at: [29.287, -81.069],
  },
  {
    ...statement,
    ...florida,
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d10',
    phenomena: 'TEV',
    severity: 'General',
    at: [28.5384, -81.3789],
  },
  {
    ...statement,
    ...florida,
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d11',
    phenomena: 'TNU',
    severity: 'Moderate',
    at: [29.354, -81.1],
  },
  {
    ...flood,
    ...inFull(riverText),
    significance: 'S',
    detailKey: '0b1f6a52-6d0e-4a5e-9a63-5a1c5f0e7d12',
    phenomena: 'TLA',
    severity: 'emergency',
    at: [37.95, -122.09],
    officeName: 'San Francisco Bay Area',
    areaName: 'Contra Costa County',
    adminDistrict: 'California',
    flood: river('Walnut Creek', 'Major'),
  },
];

const hour = 3_600_000;
const usualHours = 12;

/** The developers' twelve weather events. All but the two that are long over have begun an hour ago. */
export const listMockWeather = (now: number): WeatherAlert[] =>
  rows.map(({ at, corners, ends = usualHours, ...alert }) => ({
    messageTypeCode: 1,
    messageType: 'New',
    countryCode: 'US',
    countryName: 'UNITED STATES OF AMERICA',
    ...alert,
    alertType: 'WeatherGeneral',
    latitude: at[0],
    longitude: at[1],
    polygon: corners ? around(at, corners) : null,
    issueTimeLocal: new Date(now + Math.min(-1, ends - usualHours) * hour).toISOString(),
    expireTimeLocal: new Date(now + ends * hour).toISOString(),
  }));
