/** The buildings that the organisations watch over. */
export const facilities = [
  {
    id: 'acme-boston',
    workspace: 'acme',
    name: 'Acme headquarters',
    address: '40 Harbor Street, Boston',
    phone: '+15550100160',
    location: { lat: 42.3541, lon: -71.0483 },
  },
  {
    id: 'acme-london',
    workspace: 'acme',
    name: 'Acme London',
    address: '12 Soho Square, London',
    phone: '+442079460161',
    location: { lat: 51.5152, lon: -0.1323 },
  },
  {
    id: 'farovia-lisbon',
    workspace: 'farovia',
    name: 'Farovia Lisbon',
    address: 'Avenida da Liberdade 110, Lisbon',
    phone: '+351210100162',
    location: { lat: 38.7202, lon: -9.1459 },
  },
];
