import { language, translate } from './languages.js';
import { draftKey, onSubmit, request } from './portal.js';

export const api = '/console/api/alerts';
const find = (selector) => document.querySelector(selector);

/** Text only ever becomes text. */
export const make = (tag, className, ...content) => {
  const element = document.createElement(tag);
  if (className) element.className = className;
  element.append(...content);
  return element;
};

export const showTime = (moment) => {
  const date = new Date(moment);
  const isToday = date.toDateString() === new Date().toDateString();
  const time = date.toLocaleTimeString(language, { hour: 'numeric', minute: '2-digit' });
  return isToday ? time : `${date.toLocaleDateString(language, { day: 'numeric', month: 'short' })}, ${time}`;
};

const states = { sent: 'Not delivered yet', delivered: 'Delivered', read: 'Read' };

const drawPerson = ({ name, state, answer, answeredOn }) =>
  make(
    'li',
    '',
    make('span', '', name),
    make('span', answeredOn ? 'answered' : 'open', answeredOn ? answer : translate(states[state])),
    make('time', '', answeredOn ? showTime(answeredOn) : ''),
  );

const sumUp = ({ asks, people }) => {
  const done = people.filter(({ state }) => state === 'answered' || (!asks && state === 'read'));
  return translate(asks ? '{done} of {all} answered' : '{done} of {all} read it', {
    done: done.length,
    all: people.length,
  });
};

/** What the person has opened or closed, by alert: each news draws the list anew. */
const choices = new Map();

/** The newest alert is open, the others are one line each until somebody wants to see more. */
const drawAlert = (alert, place) => {
  const top = make('span', 'top', make('h2', '', alert.title), make('time', '', showTime(alert.sentOn)));
  const people = make('ul', 'people', ...alert.people.map(drawPerson));
  const details = make(
    'details',
    '',
    make('summary', '', top, make('span', 'sum', sumUp(alert))),
    make('p', 'text', alert.message),
    people,
  );
  details.open = choices.get(alert.id) ?? place === 0;
  details.firstChild.addEventListener('click', () => choices.set(alert.id, !details.open));
  return make('article', 'card alert', details);
};

const drawSos = ({ name, sentOn, latitude, longitude, automatic }) => {
  const heading = make(
    'h2',
    '',
    translate(automatic ? 'SOS: the timer of {name} has ended' : 'SOS from {name}', { name }),
  );
  const top = make('span', 'top', heading, make('time', '', showTime(sentOn)));
  const position = `${translate('Position')} ${latitude.toFixed(4)}, ${longitude.toFixed(4)}`;
  return make('article', 'card alert sos', top, make('span', '', position));
};

const drawReceivers = (receivers) => {
  const phones = receivers.filter(({ hasPhone }) => hasPhone).map(({ name }) => name);
  const on = phones.length
    ? translate('Signed in on a phone: {names}.', { names: phones.join(', ') })
    : translate('Nobody is signed in on a phone yet.');
  return `${translate('Goes to {count} people.', { count: receivers.length })} ${on}`;
};

const addOption = (text = '') => {
  const input = make('input');
  Object.assign(input, { name: 'option', defaultValue: text, maxLength: 60 });
  input.setAttribute('aria-label', translate('Answer'));
  const remove = make('button', '', '×');
  Object.assign(remove, { type: 'button', title: translate('Remove this answer') });
  const row = make('div', 'option', input, remove);
  remove.addEventListener('click', () => row.remove());
  find('#options').append(row);
  return input;
};

/** A phone takes the page away when its person looks at something else: what they have typed comes back. */
const keepDraft = (form) => {
  const fields = [form.elements.title, form.elements.message];
  const draft = JSON.parse(localStorage.getItem(draftKey) ?? '[]');
  fields.forEach((field, at) => (field.value = draft[at] ?? ''));
  form.addEventListener('input', () =>
    localStorage.setItem(draftKey, JSON.stringify(fields.map(({ value }) => value))),
  );
  form.addEventListener('reset', () => localStorage.removeItem(draftKey));
};

const prepareForm = (token) => {
  const form = find('#compose');
  keepDraft(form);
  const usual = ['I am safe', 'I need help'];
  usual.forEach((text) => addOption(translate(text)));
  find('#add-option').addEventListener('click', () => addOption().focus());
  onSubmit(form, async ({ title, message }) => {
    const options = new FormData(form).getAll('option');
    await request(api, { method: 'POST', token, body: { title, message, options } });
    form.reset();
    find('#done').textContent = translate('“{title}” is on its way.', { title: title.trim() });
  });
  form.addEventListener('input', () => (find('#done').textContent = ''));
};

const draw = ({ alerts, isSender, receivers, sosMessages }) => {
  find('#sos').replaceChildren(...sosMessages.map(drawSos));
  find('#compose').hidden = !isSender;
  find('#receivers').textContent = drawReceivers(receivers);
  const nothing = make('p', 'quiet', translate('Nothing has been sent yet.'));
  find('#sent').replaceChildren(...(alerts.length ? alerts.map(drawAlert) : [nothing]));
};

const pause = (ms) => new Promise((resolve) => setTimeout(resolve, ms));

/** The server answers when there is something new, so what is drawn is always what it knows. */
export const follow = async (token, draw, onLeave) => {
  let revision = '';
  for (;;) {
    try {
      const news = await request(`${api}?revision=${revision}`, { token });
      if (news.revision !== revision) draw(news);
      revision = news.revision;
    } catch ({ status }) {
      if (status === 401 || status === 403) return onLeave();
      await pause(2000);
    }
  }
};

export const showAlerts = (token, onLeave) => {
  prepareForm(token);
  void follow(token, draw, onLeave);
};
