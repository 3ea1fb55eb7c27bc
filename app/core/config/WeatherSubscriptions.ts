/** Group, event type, level: true where the person wants the warning. */
export type WeatherSubscriptions = Record<string, Record<string, Record<string, boolean>>>;

/**
 * Checks the spelling of the levels in the table below at compile time. Group and event names are
 * plain strings there, so a misspelt one compiles.
 */
type Level = 'Advisory' | 'Watch' | 'Warning';

/**
 * The levels that exist for each event type, by group. An event name isn't unique: "Wind Chill"
 * has Advisory and Warning under Cold but Watch under Flood, so a switch is identified by group,
 * event and level together. These texts become the keys of noWeatherSubscriptions; renaming one
 * here renames its switch there. A level that isn't listed for an event gets no switch at all,
 * which is different from a switch that is off.
 */
const levels: Record<string, Record<string, Level[]>> = {
  'Air & Visibility': {
    'Air Pollution': ['Watch', 'Warning'],
    'Air Quality': ['Advisory', 'Watch', 'Warning'],
    'Air Stagnation': ['Advisory'],
    Ashfall: ['Advisory', 'Warning'],
    'Blowing Dust': ['Advisory'],
    'Dense Fog': ['Advisory'],
    'Dense Smoke': ['Advisory'],
    Dust: ['Advisory'],
    'Dust Storm': ['Warning'],
    Fog: ['Advisory'],
    Ozone: ['Warning'],
    Smog: ['Warning'],
  },
  Cold: {
    'Arctic Outflow': ['Warning'],
    'Blowing Snow': ['Advisory'],
    'Extreme Cold': ['Watch', 'Warning'],
    'Flash Freeze': ['Warning'],
    Freeze: ['Watch', 'Warning'],
    'Freezing Drizzle': ['Advisory'],
    'Freezing Fog': ['Advisory'],
    'Freezing Rain': ['Advisory', 'Warning'],
    Frost: ['Advisory'],
    'Hard Freeze': ['Warning'],
    'Wind Chill': ['Advisory', 'Warning'],
  },
  Flood: {
    'Flash Flood': ['Watch', 'Warning'],
    Flood: ['Advisory', 'Watch', 'Warning'],
    Rainfall: ['Warning'],
    'River Flood': ['Advisory', 'Watch', 'Warning'],
    'Wind Chill': ['Watch'],
  },
  Hot: {
    'Excessive Heat': ['Watch', 'Warning'],
    Heat: ['Advisory', 'Warning'],
  },
  Marine: {
    'Coastal Flood': ['Advisory', 'Watch', 'Warning'],
    'Freezing Spray': ['Advisory', 'Warning'],
    Gale: ['Watch', 'Warning'],
    'Hazardous Seas': ['Watch', 'Warning'],
    'Heavy Freezing Spray': ['Advisory', 'Watch', 'Warning'],
    'High Surf': ['Advisory', 'Warning'],
    'High Water Level': ['Warning'],
    Hurricane: ['Watch', 'Warning'],
    'Hurricane Force Wind': ['Watch', 'Warning'],
    'Lakeshore Flood': ['Advisory', 'Watch', 'Warning'],
    'Rapid Closing of Coastal Leads': ['Warning'],
    'Small Craft': ['Advisory'],
    'Small Craft for Hazardous Seas': ['Advisory'],
    'Small Craft for Rough Bar': ['Advisory'],
    'Small Craft for Winds': ['Advisory'],
    'Special Marine': ['Advisory', 'Watch', 'Warning'],
    Squall: ['Watch', 'Warning'],
    Storm: ['Watch', 'Warning'],
    'Storm Surge': ['Watch', 'Warning'],
    'Strong Wind': ['Warning'],
    'Tropical Storm': ['Watch', 'Warning'],
    'Tropical Storm Wind': ['Watch', 'Warning'],
    Tsunami: ['Watch', 'Warning'],
    Waterspout: ['Watch', 'Warning'],
  },
  Storm: {
    Blizzard: ['Watch', 'Warning'],
    'Ice Storm': ['Warning'],
    'Severe Thunderstorm': ['Watch', 'Warning'],
    'Severe Weather': ['Watch', 'Warning'],
    'Snow Squall': ['Watch', 'Warning'],
    Snowfall: ['Warning'],
    Tornado: ['Watch', 'Warning'],
    'Winter Storm': ['Watch', 'Warning'],
    'Winter Weather': ['Advisory'],
  },
  Wind: {
    'Brisk Wind': ['Advisory'],
    'Extreme Wind': ['Warning'],
    'High Wind': ['Watch', 'Warning'],
    'Lake Wind': ['Advisory'],
    Typhoon: ['Watch', 'Warning'],
    Wind: ['Advisory', 'Warning'],
  },
};

/**
 * Builds a new record with the same keys and leaves the given one unchanged. It is nested below:
 * the outer call walks the groups, the inner one the events of a group, and the list of levels
 * becomes an object of switches. So Cold, Frost, ['Advisory'] turns into Cold, Frost, { Advisory:
 * false }, and Heat under Hot gets two switches, Advisory and Warning.
 */
const mapValues = <From, To>(record: Record<string, From>, change: (value: From) => To): Record<string, To> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));

/** Every switch that there is, all off. */
export const noWeatherSubscriptions: WeatherSubscriptions = mapValues(levels, (events) =>
  mapValues(events, (names) => Object.fromEntries(names.map((name) => [name, false]))),
);
