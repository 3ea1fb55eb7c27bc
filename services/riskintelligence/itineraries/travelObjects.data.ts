/** Railway stations by their codes. */
export const stations: Readonly<
  Record<string, [name: string, country: string, latitude: number, longitude: number]>
> = {
  GBLST: ['London Liverpool Street', 'United Kingdom', 51.5178, -0.0823],
  GBSTP: ['London St Pancras International', 'United Kingdom', 51.5314, -0.1261],
  GBKGX: ["London King's Cross", 'United Kingdom', 51.5308, -0.1238],
  GBEDB: ['Edinburgh Waverley', 'United Kingdom', 55.952, -3.1892],
  GBMAN: ['Manchester Piccadilly', 'United Kingdom', 53.4774, -2.2309],
  FRPNO: ['Paris Gare du Nord', 'France', 48.8809, 2.3553],
  FRPLY: ['Paris Gare de Lyon', 'France', 48.8443, 2.3744],
  FRLPD: ['Lyon Part-Dieu', 'France', 45.7606, 4.8599],
  FRMSC: ['Marseille Saint-Charles', 'France', 43.3027, 5.3806],
  BEBMI: ['Brussels Midi', 'Belgium', 50.8357, 4.3365],
  NLASD: ['Amsterdam Centraal', 'Netherlands', 52.3789, 4.9003],
  NLRTD: ['Rotterdam Centraal', 'Netherlands', 51.9249, 4.469],
  DEBER: ['Berlin Hauptbahnhof', 'Germany', 52.5251, 13.3694],
  DEHAM: ['Hamburg Hauptbahnhof', 'Germany', 53.5528, 10.0067],
  DEFRA: ['Frankfurt (Main) Hauptbahnhof', 'Germany', 50.1071, 8.6638],
  DEMUC: ['München Hauptbahnhof', 'Germany', 48.1402, 11.56],
  DEKOE: ['Köln Hauptbahnhof', 'Germany', 50.943, 6.9583],
  CHZUE: ['Zürich Hauptbahnhof', 'Switzerland', 47.3782, 8.5402],
  ATWIE: ['Wien Hauptbahnhof', 'Austria', 48.1852, 16.3761],
  ITMIL: ['Milano Centrale', 'Italy', 45.4861, 9.2044],
  ITROM: ['Roma Termini', 'Italy', 41.901, 12.502],
  ESMAD: ['Madrid Puerta de Atocha', 'Spain', 40.4066, -3.6892],
  ESBCN: ['Barcelona Sants', 'Spain', 41.3791, 2.1402],
  SESTO: ['Stockholm Central', 'Sweden', 59.3301, 18.0582],
  DKCPH: ['Copenhagen Central', 'Denmark', 55.6727, 12.5646],
  USNYP: ['New York Penn Station', 'United States', 40.7506, -73.9935],
  USBOS: ['Boston South Station', 'United States', 42.3519, -71.0552],
  USWAS: ['Washington Union Station', 'United States', 38.8973, -77.0063],
  USCHI: ['Chicago Union Station', 'United States', 41.8786, -87.6403],
  JPTYO: ['Tokyo Station', 'Japan', 35.6812, 139.7671],
  JPOSA: ['Shin-Osaka Station', 'Japan', 34.7335, 135.5003],
};

export const airlines: readonly [code: string, name: string][] = [
  ['EX', 'Example Air'],
  ['NW', 'Northwind Airways'],
  ['AZ', 'Azure Atlantic'],
  ['CR', 'Crane Pacific'],
  ['HL', 'Highland Air'],
  ['LM', 'Lumen Airlines'],
  ['OR', 'Orchid Air'],
  ['SB', 'Sandbar Express'],
  ['TU', 'Tundra Air Lines'],
  ['VE', 'Vela Airways'],
];

/** A company that runs under two brands stands twice. */
export const railCompanies: readonly { id: number; name: string }[] = [
  { id: 41, name: 'Example Rail' },
  { id: 42, name: 'Continental Express' },
  { id: 43, name: 'Northern Lines' },
  { id: 43, name: 'Northern Lines Night Trains' },
  { id: 44, name: 'Alpine Railways' },
  { id: 45, name: 'Coastal Rail' },
];
