export interface EventKind {
  /** How the category is called among machines, and among people. */
  category: string;
  label: string;
  severity: 'low' | 'moderate' | 'medium' | 'high' | 'extreme';
  hours: number;
  /** It only happens in countries with at least this level of unrest, from 1 to 5. */
  from: number;
  title: string;
  text: string;
  /** What the service adds when half of the time is over. */
  later: string;
}

type Row = [
  category: string,
  label: string,
  severity: EventKind['severity'],
  hours: number,
  from: number,
  title: string,
  text: string,
  later: string,
];

/** {where} stands for a part of the town, {town} for its name. */
const rows: Row[] = [
  [
    'protest',
    'Protest',
    'moderate',
    5,
    1,
    'Protest march {where}',
    'Several thousand people are marching {where}. Streets are closed and buses take other ways. Keep away from the march and allow more time.',
    'The march has reached its end point; streets open again one after the other.',
  ],
  [
    'road_accident',
    'Road accident',
    'low',
    3,
    1,
    'Lorry blocks the road {where}',
    'A lorry has turned over {where}. The road is closed in both directions, and traffic jams reach far into {town}.',
    'One lane is open again.',
  ],
  [
    'rail_accident',
    'Rail accident',
    'medium',
    6,
    1,
    'Trains stand still after a derailment {where}',
    'A suburban train has left the rails {where}. Nobody was badly hurt. Local trains don’t run, long-distance trains are up to two hours late.',
    'Buses now run in place of the trains.',
  ],
  [
    'power_outage',
    'Power outage',
    'moderate',
    4,
    1,
    'No electricity {where}',
    'About 12,000 homes {where} are without electricity. Traffic lights and lifts are out of order, and mobile networks are overloaded.',
    'Half of the homes have electricity again.',
  ],
  [
    'structure_fire',
    'Structure fire',
    'high',
    5,
    1,
    'Large fire in a warehouse {where}',
    'A warehouse is burning {where}. The smoke drifts over {town}. Keep doors and windows closed, switch off ventilation and leave the roads to the fire brigade.',
    'The fire is under control. The smell of smoke stays until tomorrow.',
  ],
  [
    'gas_leak',
    'Gas leak',
    'high',
    4,
    1,
    'Gas leak {where}',
    'Gas is escaping from a damaged main {where}. The police are clearing the buildings within 300 metres. Don’t use lighters or light switches there.',
    'The leak is closed. Technicians are testing the air in the cellars.',
  ],
  [
    'storm',
    'Storm',
    'medium',
    8,
    1,
    'Storm with gusts up to 100 km/h in {town}',
    'The weather service expects gusts up to 100 km/h. Stay away from trees and scaffolding. Flights and ferries are late or cancelled.',
    'The strongest gusts have passed; loose branches can still fall.',
  ],
  [
    'flood',
    'Flood',
    'high',
    12,
    1,
    'Streets under water {where}',
    'After heavy rain the water stands half a metre high {where}. Underpasses and cellars are flooded. Don’t drive through water whose depth you can’t see.',
    'The water is falling. Several underpasses stay closed.',
  ],
  [
    'air_quality',
    'Air quality',
    'low',
    10,
    1,
    'Bad air in {town}',
    'The air holds twice the permitted fine dust. People with asthma should stay indoors, everybody else should avoid sports outside.',
    'Wind from the sea is expected to clear the air overnight.',
  ],
  [
    'network',
    'Network',
    'moderate',
    3,
    1,
    'Mobile networks down {where}',
    'Two mobile networks don’t work {where}. Emergency calls go through other networks. Use Wi-Fi for messages.',
    'One of the networks is back.',
  ],
  [
    'hazardous_materials',
    'Hazardous materials',
    'high',
    6,
    1,
    'Chemicals leak from a tank wagon {where}',
    'An acid is leaking from a tank wagon {where}. The police have closed the area within 500 metres. Go indoors, close the windows and wait for the all-clear.',
    'The wagon is sealed. The area stays closed while the acid is pumped out.',
  ],
  [
    'airport',
    'Airport',
    'moderate',
    7,
    1,
    'Security staff on strike at {town} airport',
    'Fewer than half of the checkpoints are open. Passengers wait up to three hours, and a fifth of the flights are cancelled. Ask your airline before you leave.',
    'Both sides are talking again; waiting times go down.',
  ],
  [
    'water',
    'Water',
    'moderate',
    14,
    1,
    'Boil tap water {where}',
    'Bacteria were found in the tap water {where}. Boil it for one minute before you drink it or brush your teeth.',
    'New samples were taken; results are expected tomorrow.',
  ],
  [
    'criminal_activity',
    'Criminal activity',
    'medium',
    4,
    2,
    'Police operation {where}',
    'Armed police are searching for two suspects {where}. Stay indoors if you are there, and follow the instructions of the police.',
    'One suspect was arrested. The search goes on.',
  ],
  [
    'theft',
    'Theft',
    'low',
    9,
    2,
    'Pickpockets {where}',
    'The police report many thefts {where}, mostly from bags in crowded trains. Keep telephones and papers in inner pockets.',
    'More officers are on patrol.',
  ],
  [
    'riot',
    'Riot',
    'high',
    5,
    3,
    'Riots {where}',
    'Groups of young people are setting cars on fire {where} and throwing stones at the police. Avoid the area and stay in your hotel after dark.',
    'The police have cleared the main road; single groups remain in side streets.',
  ],
  [
    'shooting',
    'Shooting',
    'extreme',
    4,
    3,
    'Shots fired {where}',
    'Several people were hit when a man opened fire {where}. He has not been found. Stay away; if you are there, lock the door and keep away from windows.',
    'The man was arrested. The area stays closed for the investigation.',
  ],
  [
    'bombing',
    'Bombing',
    'extreme',
    8,
    4,
    'Explosion {where}',
    'A bomb has exploded {where}. There are dead and injured people. A second device is feared: leave the area, avoid crowds and public buildings.',
    'No second device was found. Checkpoints stand on all main roads.',
  ],
  [
    'military_action',
    'Military action',
    'extreme',
    10,
    5,
    'Shelling {where}',
    'Artillery fire is reported {where}. Go to a cellar or an inner room without windows, and stay there until it has been quiet for an hour.',
    'It has been quiet for some time. Unexploded shells lie in the streets.',
  ],
];

export const eventKinds: EventKind[] = rows.map(
  ([category, label, severity, hours, from, title, text, later]) => ({
    category,
    label,
    severity,
    hours,
    from,
    title,
    text,
    later,
  }),
);

/** Parts that every town has, and how far they lie from its middle: kilometres to the east and to the north. */
export const partsOfTown: [name: string, east: number, north: number][] = [
  ['at the central station', 0.8, 0.6],
  ['in the city centre', 0.1, -0.2],
  ['in the old town', -0.6, 0.3],
  ['at the university', -1.4, 1.1],
  ['near the main market', 0.5, -0.9],
  ['on the northern ring road', 0.4, 4.2],
  ['on the western ring road', -4.6, -0.5],
  ['in the southern suburbs', -0.9, -5.1],
  ['near the stadium', 2.9, 2.2],
  ['in the industrial area', 3.8, -2.7],
];

export const newsSources = [
  'City Desk',
  'Morning Courier',
  'Traffic Radio',
  'Regional Police',
  'Daily Observer',
];
