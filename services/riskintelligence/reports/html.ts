/**
 * Builds small pieces of HTML from plain text, escaping what it is given, so callers must not pass
 * text that already holds markup.
 */
const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };
/**
 * Replaces in a single pass, so the ampersand of a new &lt; isn't escaped again.
 */
const escape = (text: string): string => text.replace(/[&<>]/g, (sign) => signs[sign] ?? sign);

export const paragraph = (...sentences: string[]): string =>
  `<p>${escape(sentences.filter(Boolean).join(' '))}</p>`;

export const heading = (text: string): string => `<h3>${escape(text)}</h3>`;

/** Each item begins with its subject. */
export const list = (items: (readonly [subject: string, text: string])[]): string =>
  `<ul>${items.map(([subject, text]) => `<li><strong>${escape(subject)}:</strong> ${escape(text)}</li>`).join('')}</ul>`;

export const link = (text: string, address: string): string =>
  `<p><a href="${escape(address)}">${escape(text)}</a></p>`;
