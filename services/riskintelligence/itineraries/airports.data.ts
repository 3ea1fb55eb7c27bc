/** Airports that the itineraries name. */
export const airports: Readonly<
  Record<string, [name: string, city: string, country: string, latitude: number, longitude: number]>
> = {
  BOS: ['Logan International Airport', 'Boston', 'United States', 42.3656, -71.0096],
  JFK: ['John F. Kennedy International Airport', 'New York', 'United States', 40.6413, -73.7781],
  LHR: ['Heathrow Airport', 'London', 'United Kingdom', 51.47, -0.4543],
  CDG: ['Charles de Gaulle Airport', 'Paris', 'France', 49.0097, 2.5479],
  BER: ['Berlin Brandenburg Airport', 'Berlin', 'Germany', 52.3667, 13.5033],
  SIN: ['Changi Airport', 'Singapore', 'Singapore', 1.3644, 103.9915],
};
