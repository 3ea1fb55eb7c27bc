import { language } from './languages.js';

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

export const drawTop = (title, time) => make('span', 'top', make('h2', '', title), make('time', '', time));

/** What the person has opened or closed: each news draws the page anew. */
const choices = new Map();

/** A card that shows one line until somebody wants to see more. */
export const drawFolded = ({ id, title, time, sum, isOpen, content }) => {
  const summary = make('summary', '', drawTop(title, showTime(time)), make('span', 'sum', sum));
  const details = make('details', '', summary, ...content);
  details.open = choices.get(id) ?? isOpen;
  summary.addEventListener('click', () => choices.set(id, !details.open));
  return make('article', 'card alert', details);
};
