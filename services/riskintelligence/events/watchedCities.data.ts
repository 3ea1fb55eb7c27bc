/*
 * Names the cities in which events are worked out, as short rows that toCity turns into objects.
 * The two tables differ only in isBusy, which sets the rhythm in liveEvents: a busy city has an
 * event in each turn of four hours, the others have turns of eight hours and an event only by
 * chance, more often where the country's unrest is higher.
 */
import type { CountryCode } from '../../world/countryNames.data';

/**
 * Name and country together begin the id of each event and also feed the chances drawn for it, so
 * a renamed city gets other events and its old ids are no longer found. The pair must be unique,
 * because findPastEvent takes the first match. Once made plain, the name may hold only the letters
 * a to z and hyphens, or the ids can't be read back.
 */
export interface WatchedCity {
  name: string;
  country: CountryCode;
  latitude: number;
  longitude: number;
  /** Something happens here at every hour. */
  isBusy: boolean;
}

/**
 * Latitude stands before longitude here, the other way round than in the points given to
 * kilometresBetween. South and west are negative. The test of liveEvents expects the first four by
 * name to have something going on at every hour.
 */
const busy: [name: string, country: CountryCode, latitude: number, longitude: number][] = [
  ['London', 'gb', 51.5085, -0.1257],
  ['Berlin', 'de', 52.5244, 13.4105],
  ['Paris', 'fr', 48.8534, 2.3488],
  ['New York', 'us', 40.7306, -73.9866],
  ['Boston', 'us', 42.3554, -71.0605],
];

/**
 * The first row for a country changes its recent alerts: from then on they come from the rows here
 * and no longer from its three largest towns. Sweden, for example, is known by Stockholm alone.
 */
const others: typeof busy = [
  ['Washington', 'us', 38.8951, -77.0364],
  ['Chicago', 'us', 41.85, -87.65],
  ['Houston', 'us', 29.7633, -95.3633],
  ['San Francisco', 'us', 37.7749, -122.4194],
  ['Los Angeles', 'us', 34.0522, -118.2437],
  ['Miami', 'us', 25.7743, -80.1937],
  ['Toronto', 'ca', 43.7001, -79.4163],
  ['Mexico City', 'mx', 19.4285, -99.1277],
  ['Bogotá', 'co', 4.6097, -74.0818],
  ['Lima', 'pe', -12.0432, -77.0282],
  ['São Paulo', 'br', -23.5475, -46.6361],
  ['Buenos Aires', 'ar', -34.6132, -58.3772],
  ['Manchester', 'gb', 53.4809, -2.2374],
  ['Dublin', 'ie', 53.3331, -6.2489],
  ['Marseille', 'fr', 43.297, 5.3811],
  ['Lyon', 'fr', 45.7485, 4.8467],
  ['Madrid', 'es', 40.4165, -3.7026],
  ['Barcelona', 'es', 41.3888, 2.159],
  ['Lisbon', 'pt', 38.7167, -9.1333],
  ['Brussels', 'be', 50.8505, 4.3488],
  ['Amsterdam', 'nl', 52.374, 4.8897],
  ['Hamburg', 'de', 53.5753, 10.0153],
  ['Munich', 'de', 48.1374, 11.5755],
  ['Frankfurt', 'de', 50.1155, 8.6842],
  ['Copenhagen', 'dk', 55.6759, 12.5655],
  ['Stockholm', 'se', 59.3326, 18.0649],
  ['Warsaw', 'pl', 52.2298, 21.0118],
  ['Vienna', 'at', 48.2085, 16.3721],
  ['Rome', 'it', 41.8919, 12.5113],
  ['Milan', 'it', 45.4643, 9.1895],
  ['Athens', 'gr', 37.9795, 23.7162],
  ['Istanbul', 'tr', 41.0138, 28.9497],
  ['Kyiv', 'ua', 50.4547, 30.5238],
  ['Cairo', 'eg', 30.0626, 31.2497],
  ['Lagos', 'ng', 6.4541, 3.3947],
  ['Nairobi', 'ke', -1.2833, 36.8167],
  ['Johannesburg', 'za', -26.2023, 28.0436],
  ['Dubai', 'ae', 25.0657, 55.1713],
  ['Mumbai', 'in', 19.0728, 72.8826],
  ['Delhi', 'in', 28.6519, 77.2315],
  ['Dhaka', 'bd', 23.7104, 90.4074],
  ['Bangkok', 'th', 13.754, 100.5014],
  ['Singapore', 'sg', 1.2897, 103.8501],
  ['Jakarta', 'id', -6.2146, 106.8451],
  ['Manila', 'ph', 14.6042, 120.9822],
  ['Hong Kong', 'hk', 22.2783, 114.1747],
  ['Shanghai', 'cn', 31.2222, 121.4581],
  ['Seoul', 'kr', 37.566, 126.9784],
  ['Tokyo', 'jp', 35.6895, 139.6917],
  ['Sydney', 'au', -33.8678, 151.2073],
  ['Auckland', 'nz', -36.8485, 174.7635],
];

/**
 * Takes the flag first and gives back a function for one row, so a whole table can go through map
 * with the same flag.
 */
const toCity =
  (isBusy: boolean) =>
  ([name, country, latitude, longitude]: (typeof busy)[number]): WatchedCity => ({
    name,
    country,
    latitude,
    longitude,
    isBusy,
  });

/**
 * The order carries over to the live list, where the events of busy cities therefore come first.
 */
export const watchedCities: WatchedCity[] = [...busy.map(toCity(true)), ...others.map(toCity(false))];
