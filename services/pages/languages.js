import { texts } from './texts.js';

const chosen = /(?:^|; )lang=([a-z]{2})/.exec(document.cookie)?.[1] ?? navigator.language.slice(0, 2);

/** The phone says which language the person has chosen; a browser has its own. */
export const language = chosen in texts ? chosen : 'en';

const isRightToLeft = language === 'ar';

/** A Latin name must not turn the sentence around it. */
const isolate = (value) => (isRightToLeft ? `\u2068${value}\u2069` : value);

/** An English text in the page's language, with its values in place of the names in braces. */
export const translate = (text, values = {}) =>
  (texts[language]?.[text] ?? text).replace(/\{(\w+)\}/g, (_, name) => isolate(values[name]));

const attributes = ['placeholder', 'title', 'aria-label'];

/** Translates what the page's own markup says below an element. */
export const localize = (root) => {
  document.documentElement.lang = language;
  document.documentElement.dir = isRightToLeft ? 'rtl' : 'ltr';
  const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
  while (walker.nextNode()) {
    const node = walker.currentNode;
    const text = node.data.trim().replace(/\s+/g, ' ');
    if (text && texts[language]?.[text]) node.data = node.data.replace(/\S(?:.*\S)?/s, translate(text));
  }
  attributes.forEach((name) =>
    root.querySelectorAll(`[${name}]`).forEach((element) => {
      element.setAttribute(name, translate(element.getAttribute(name)));
    }),
  );
};
