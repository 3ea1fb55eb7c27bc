import { builtInEmergencyNumbers } from './builtInEmergencyNumbers.data';
import { countryPoints } from './countryPoints.data';

it('has something to call in every country', () => {
  const codes = new Set(builtInEmergencyNumbers.map(({ code }) => code));
  expect(codes.size).toBe(builtInEmergencyNumbers.length);
  expect(Object.keys(countryPoints).filter((code) => !codes.has(code.toUpperCase()))).toEqual([]);
});

it('tells several numbers apart by what answers there', () => {
  const kindsOf = ({ emergencyNumbers }: (typeof builtInEmergencyNumbers)[number]) =>
    emergencyNumbers.map(({ name }) => name).sort();
  const severalKinds = builtInEmergencyNumbers.map(kindsOf).filter((kinds) => kinds.length > 1);
  expect([...new Set(severalKinds.map(String))].sort()).toEqual([
    'Ambulance,Fire,Police',
    'Ambulance,Police',
    'Fire,Police',
  ]);
});
