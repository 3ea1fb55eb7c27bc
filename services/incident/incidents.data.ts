import type { Incident, IncidentPhoto } from './state';

const hour = 3_600_000;

/** Ann's reports. */
export const incidents = (now: number): Incident[] => [
  {
    id: 'water',
    accountId: 'c-17',
    title: 'Water in the cellar',
    details: 'A pipe has burst next to the archive. The water is ankle-deep and rising.',
    createdTime: new Date(now - 26 * hour).toISOString(),
    sentrelAddress: {
      latitude: 42.3523,
      longitude: -71.0552,
      fullFormattedAddress: '24 Federal Street, Boston, MA 02110, United States',
    },
    sentrelAddressDetail: 'Room C12, by the goods lift',
  },
  {
    id: 'exit',
    accountId: 'c-17',
    title: 'Emergency exit is blocked',
    details: 'Boxes stand in front of the door on the second floor.',
    createdTime: new Date(now - 12 * 24 * hour).toISOString(),
    sentrelAddress: {
      latitude: 51.5136,
      longitude: -0.0907,
      fullFormattedAddress: '7 Cheapside, London EC2V 6DB, United Kingdom',
    },
    sentrelAddressDetail: '',
  },
];

const frame = (content: string): Buffer =>
  Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="800" height="800">${content}</svg>`);

const pipe = frame(`
  <rect width="800" height="800" fill="#8d8479"/>
  <path d="M0 160h800M0 320h800M0 480h800M130 0v160M400 0v160M670 0v160M260 160v160M540 160v160" stroke="#6f675e" stroke-width="8"/>
  <path d="M-20 250h330M470 250h350" stroke="#3c4c57" stroke-width="80"/>
  <path d="M310 190v120M470 190v120" stroke="#24313a" stroke-width="34"/>
  <path d="M340 240q-20 190-80 360M390 250v350M440 240q20 190 90 360" fill="none" stroke="#bfe0f2" stroke-width="26" stroke-linecap="round"/>
  <path d="M0 590q100-40 200 0t200 0 200 0 200 0v210H0z" fill="#3f7ea6"/>
  <path d="M0 650q100-30 200 0t200 0 200 0 200 0" fill="none" stroke="#8fc1dd" stroke-width="10"/>`);

const corridor = frame(`
  <rect width="800" height="800" fill="#d8d3c8"/>
  <path d="M0 0l230 170v360L0 700zM800 0L570 170v360l230 170z" fill="#bdb6a8"/>
  <rect x="310" y="240" width="180" height="290" fill="#5b6b73"/>
  <circle cx="465" cy="400" r="10" fill="#e6c45c"/>
  <path d="M0 700l230-170h340l230 170v100H0z" fill="#3f7ea6"/>
  <path d="M120 680q70-24 140 0t140 0 140 0 140 0M60 740q80-24 160 0t160 0 160 0 160 0" fill="none" stroke="#8fc1dd" stroke-width="9"/>
  <rect x="180" y="560" width="150" height="110" fill="#b98a55"/><path d="M180 600h150M255 560v40" stroke="#8e6639" stroke-width="8"/>`);

export const incidentPhotos = (): IncidentPhoto[] =>
  [pipe, corridor].map((content, index) => ({ id: `water-${index}`, incidentId: 'water', index, content }));
