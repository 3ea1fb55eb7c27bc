type ByLevel = readonly [low: string, moderate: string, medium: string, high: string, extreme: string];

/** What the reports on towns say at each level. {town}, {region}, {country}, {month} and {next}, a neighbour, are filled in. */
export const cityTexts = {
  overview: [
    '{town} is one of the safest towns in {country}. The usual care is enough, also at night.',
    '{town} is mostly safe. Thieves work at the stations and sights; demonstrations close streets on some weekends.',
    '{town} wants attention. Robberies happen after dark outside the centre, and protests can turn violent.',
    'Visit {town} only with somebody who knows it. Armed robberies are common, and help comes late.',
    'Stay away from {town}. Violence is part of each day, and nobody can promise a safe way out.',
  ],
  health: [
    'The hospitals of {town} treat everything, day and night. Pharmacies take turns on Sundays.',
    'The hospitals of {town} are good; private ones see you sooner. Tap water is safe.',
    'Private clinics in {town} handle most cases. Drink bottled water, and bring your own medicine.',
    'Clinics in {town} treat only simple cases. Serious ones go to {next} or abroad.',
    'There is hardly any medical care in {town}. Bring a full first-aid kit and know your blood group.',
  ],
  safety: [
    'You can walk in every part of {town}. Bicycles are stolen more often than wallets.',
    'Watch your bag on crowded lines and in the old town. The area around the station is best left after midnight.',
    'Keep to lit main streets after dark, and use booked taxis. Don’t show telephones or jewellery.',
    'Don’t walk alone at any hour. Leave valuables at the hotel, and hand over what is asked for.',
    'Leave the building only with guards, never at the same hour, and never on foot.',
  ],
  arrival: [
    'Trains run from the airport to the centre of {town} every fifteen minutes.',
    'Take the airport train or a taxi from the official rank; the ride to the centre takes about forty minutes.',
    'Order a car through your hotel. Drivers who speak to you in the arrivals hall ask for several times the price.',
    'Have somebody meet you inside the terminal with a word that only you two know.',
    'The airport of {town} is often closed. Don’t leave it without an escort.',
  ],
  getting_around: [
    'Underground, trams and buses reach every part of {town} until midnight. A day ticket pays after three rides.',
    'Public transport is good by day. After midnight take a taxi that you have called yourself.',
    'Buses are crowded and slow. Use taxis by application, and check the number plate before you get in.',
    'Keep a car with a driver for the whole stay. Windows up, doors locked, and distance at red lights.',
    'Move in protected cars only, and change the route each time.',
  ],
} satisfies Record<string, ByLevel>;

export const months =
  'January,February,March,April,May,June,July,August,September,October,November,December'.split(',');

export const townEvents = [
  'the marathon closes the centre for a day',
  'the trade fair fills all hotels for a week',
  'the film festival brings crowds and higher prices',
  'the old town celebrates for three days, and cars stay outside',
  'the music festival goes on until late at night',
];
