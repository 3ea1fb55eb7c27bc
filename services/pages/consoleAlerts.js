import { translate } from './languages.js';
import { drawFolded, make, showTime } from './consoleKit.js';
import { drawFromPeople } from './consolePeople.js';
import { draftKey, onSubmit, request } from './portal.js';

export const api = '/console/api/alerts';
const find = (selector) => document.querySelector(selector);

const states = { sent: 'Not delivered yet', delivered: 'Delivered', read: 'Read', asked: 'No answer yet' };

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

/** The newest alert is open, the others are one line each until somebody wants to see more. */
const drawAlert = (alert, place) =>
  drawFolded({
    id: alert.id,
    title: alert.title,
    time: alert.sentOn,
    sum: sumUp(alert),
    isOpen: place === 0,
    content: [make('p', 'text', alert.message), make('ul', 'people', ...alert.people.map(drawPerson))],
  });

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
  onSubmit(form, async ({ title, message, source }) => {
    const options = new FormData(form).getAll('option');
    await request(api, { method: 'POST', token, body: { title, message, source, options } });
    form.reset();
    find('#done').textContent = translate('“{title}” is on its way.', { title: title.trim() });
  });
  form.addEventListener('input', () => (find('#done').textContent = ''));
};

const draw = ({ alerts, isSender, receivers, ...fromPeople }) => {
  find('#from-people').replaceChildren(...drawFromPeople(fromPeople));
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
