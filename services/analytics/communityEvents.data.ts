/** Communities that get alerts: middle, region and country as their cards show them. */
export const communities: readonly {
  name: string;
  region: string;
  country: string;
  latitude: number;
  longitude: number;
}[] = [
  { name: 'Boston', region: 'Massachusetts', country: 'US', latitude: 42.3554, longitude: -71.0605 },
  { name: 'New York', region: 'New York', country: 'US', latitude: 40.7306, longitude: -73.9866 },
  { name: 'London', region: 'England', country: 'GB', latitude: 51.5085, longitude: -0.1257 },
  { name: 'Berlin', region: 'Berlin', country: 'DE', latitude: 52.5244, longitude: 13.4105 },
  { name: 'Paris', region: 'Île-de-France', country: 'FR', latitude: 48.8534, longitude: 2.3488 },
];

type Row = [title: string, message: string];

interface Series {
  kind: string;
  alertType: 'Emergency' | 'General';
  sender: string;
  /** A new one comes in every so many hours. It lasts longer than that, or ends before the next. */
  every: number;
  lasts: number;
  /** In kilometres: how large the area is, and how far from the middle it can lie. */
  size: number;
  away: number;
  texts: Row[];
}

/** In each community one of each series is going on or has just ended. {town} is filled in. */
export const series: readonly Series[] = [
  {
    kind: 'weather',
    alertType: 'General',
    sender: 'Weather Office',
    every: 8,
    lasts: 9,
    size: 22,
    away: 6,
    texts: [
      [
        'Thunderstorms over {town}',
        'Thunderstorms with hail and gusts up to 90 km/h are crossing the area. Go indoors, close the windows and stay away from trees.',
      ],
      [
        'Heavy rain in {town}',
        'Up to 60 litres of rain on each square metre are expected. Cellars and underpasses can flood. Leave the car at home if you can.',
      ],
      [
        'Dense fog around {town}',
        'You can see less than 50 metres on many roads. Drive slowly with your lights on. Flights are late.',
      ],
      [
        'Storm warning for {town}',
        'Gusts up to 110 km/h are expected. Bring in what stands on balconies, and keep out of parks and woods.',
      ],
      [
        'Ice on the roads of {town}',
        'Rain freezes on the ground. Pavements and bridges are slippery first. Put off journeys that can wait.',
      ],
    ],
  },
  {
    kind: 'emergency',
    alertType: 'Emergency',
    sender: 'City Emergency Office',
    every: 6,
    lasts: 7,
    size: 1,
    away: 2,
    texts: [
      [
        'Gas leak in {town}',
        'Gas is escaping from a damaged main. Leave the marked area on foot. Don’t use lighters or light switches, and don’t start a car.',
      ],
      [
        'Smoke over {town}',
        'A factory is burning, and its smoke is harmful. Stay indoors in the marked area, close doors and windows and switch off ventilation.',
      ],
      [
        'Old bomb found in {town}',
        'A bomb of the last war will be made safe today. Leave the marked area now. Buses to the emergency shelter run every ten minutes.',
      ],
      [
        'Burst dam near {town}',
        'Water is rising in the marked area. Go to an upper floor or to higher ground at once. Don’t go into cellars.',
      ],
    ],
  },
  {
    kind: 'notice',
    alertType: 'General',
    sender: 'City Hall',
    every: 12,
    lasts: 8,
    size: 3,
    away: 5,
    texts: [
      [
        'Boil water in {town}',
        'After a burst pipe, boil tap water for one minute before you drink it. Bottled water is handed out at the city hall.',
      ],
      [
        'Marathon: streets closed in {town}',
        'The streets in the marked area are closed to cars. Trams and underground run more often.',
      ],
      [
        'No electricity in a part of {town}',
        'About 8,000 homes are without electricity. Check on neighbours who depend on medical devices.',
      ],
    ],
  },
];
