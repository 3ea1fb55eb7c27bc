import { api, follow } from './consoleAlerts.js';
import { make, showTime } from './consoleKit.js';
import { translate } from './languages.js';
import { request } from './portal.js';

const find = (selector) => document.querySelector(selector);
const nothing = (text) => make('p', 'quiet', translate(text));

const drawOption = ({ id, text }, alert, token) => {
  const button = make('button', 'plain', text);
  button.addEventListener('click', async () => {
    button.disabled = true;
    const body = { option: id };
    await request(`${api}/${alert.id}/answer`, { method: 'POST', token, body }).catch(({ message }) =>
      button.after(make('p', 'fault', message)),
    );
    button.disabled = false;
  });
  return button;
};

const drawFile = (id) => {
  const link = make('a', 'file', translate('Protected file'));
  link.href = `/incident-management/vaultel/file/${encodeURIComponent(id.split('?')[0])}`;
  return link;
};

const drawReceived = (alert, token) => {
  const { title, sentOn, initiator, message, answer, options, files } = alert;
  const top = make('span', 'top', make('h2', '', title), make('time', '', showTime(sentOn)));
  const given = answer === null ? [] : [make('p', 'given', `✓ ${answer}`)];
  const open = options.map((option) => drawOption(option, alert, token));
  return make(
    'article',
    'card alert',
    top,
    make('span', 'sum', initiator),
    make('p', 'text', message),
    ...files.map(drawFile),
    ...(given.length ? given : [make('div', 'choices', ...open)]),
  );
};

/** The alerts that the sender gets like everybody else. */
export const showInbox = (token, onLeave) => {
  const draw = ({ received }) => {
    const rows = received.map((alert) => drawReceived(alert, token));
    find('#received').replaceChildren(...(rows.length ? rows : [nothing('You have no alerts.')]));
  };
  void follow(token, draw, onLeave);
};

export const showPeople = (token, onLeave) => {
  const drawMember = ({ name, hasPhone }) =>
    make(
      'li',
      '',
      make('span', '', name),
      make('span', 'open', hasPhone ? translate('Signed in on a phone') : ''),
    );
  const draw = ({ receivers }) => find('#members').replaceChildren(...receivers.map(drawMember));
  void follow(token, draw, onLeave);
};
