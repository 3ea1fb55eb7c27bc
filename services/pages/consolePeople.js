import { drawFolded, drawTop, make, showTime } from './consoleKit.js';
import { translate } from './languages.js';

const drawSos = ({ name, sentOn, latitude, longitude, automatic }) => {
  const title = translate(automatic ? 'SOS: the timer of {name} has ended' : 'SOS from {name}', { name });
  const card = make('article', 'card alert sos', drawTop(title, showTime(sentOn)));
  // A panic may go out before the phone knows where it is.
  if (latitude !== undefined)
    card.append(make('span', '', `${translate('Position')} ${latitude.toFixed(4)}, ${longitude.toFixed(4)}`));
  card.role = 'alert';
  return card;
};

const drawPhoto = (id) => {
  const photo = make('img');
  photo.src = `/services/Prod/incident/api/sentrels/photos/${id}/thumbnail`;
  photo.alt = translate('Photo');
  return photo;
};

const hourMs = 3_600_000;

/** What has just come in is open. */
const drawIncident = ({ id, name, title, details, createdTime, sentrelAddress, ...incident }) => {
  const place = [sentrelAddress.fullFormattedAddress, incident.sentrelAddressDetail].filter(Boolean);
  return drawFolded({
    id,
    title,
    time: createdTime,
    sum: translate('Reported by {name}', { name }),
    isOpen: Date.now() - Date.parse(createdTime) < hourMs,
    content: [
      make('p', 'text', details),
      make('span', '', place.join(' · ')),
      make('div', 'photos', ...incident.photos.map(drawPhoto)),
    ],
  });
};

const drawStay = ({ name, address, until }) =>
  make(
    'article',
    'card alert',
    make('h2', '', translate('{name} is checked in', { name })),
    make('span', 'sum', translate('until {time}', { time: showTime(until) })),
    make('span', '', address),
  );

/** What comes from the phones of the workspace's people without being asked for. Help comes first. */
export const drawFromPeople = ({ sosMessages, incidents, stays }) => [
  ...sosMessages.map(drawSos),
  ...stays.map(drawStay),
  ...incidents.map(drawIncident),
];
