import { Parser } from 'htmlparser2';

/** A stretch of text with one look. */
export interface HtmlPart {
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  /** A web address. */
  link?: string;
}

export interface HtmlBlock {
  kind: 'paragraph' | 'heading' | 'item';
  /** How many lists lie around an item. */
  depth: number;
  /** What stands before an item; nothing before its further paragraphs. */
  marker?: string;
  parts: HtmlPart[];
}

const hidden = new Set([
  'script',
  'style',
  'head',
  'title',
  'template',
  'noscript',
  'iframe',
  'object',
  'svg',
]);
const headings = new Set(['h1', 'h2', 'h3', 'h4', 'h5', 'h6']);
const blocks = new Set([
  ...headings,
  ...['p', 'div', 'section', 'article', 'blockquote', 'pre', 'address', 'figure', 'hr'],
  ...['ul', 'ol', 'li', 'dl', 'dt', 'dd', 'table', 'caption', 'tr'],
]);
const bold = new Set(['b', 'strong', 'th', 'dt']);
const italic = new Set(['i', 'em', 'cite']);
const cells = new Set(['td', 'th']);

const webAddress = (address = ''): string | undefined =>
  /^https?:\/\//i.test(address.trim()) ? address.trim() : undefined;

/** Blanks and line breaks of the source are one blank, and none at the ends of a block. */
const tidy = (parts: HtmlPart[]): HtmlPart[] => {
  const tidied: HtmlPart[] = [];
  for (const part of parts) {
    const isAfterBlank = /(^|\s)$/.test(tidied.at(-1)?.text ?? '');
    const text = isAfterBlank ? part.text.replace(/^[^\S\n]+/, '') : part.text;
    if (text) tidied.push({ ...part, text });
  }
  const last = tidied.at(-1);
  if (last) tidied[tidied.length - 1] = { ...last, text: last.text.trimEnd() };
  return tidied.filter(({ text }) => text);
};

/**
 * What a person reads of a piece of HTML, block by block. Scripts, styles and everything else that isn't text stay
 * behind, and of the links only those to web pages are any.
 */
export const readHtml = (html: string): HtmlBlock[] => {
  const read: HtmlBlock[] = [];
  const open: string[] = [];
  const links: (string | undefined)[] = [];
  const lists: { isNumbered: boolean; count: number }[] = [];
  let parts: HtmlPart[] = [];
  let marker: string | undefined;

  const isIn = (names: ReadonlySet<string>) => open.some((name) => names.has(name));
  const endBlock = () => {
    const tidied = tidy(parts);
    parts = [];
    if (tidied.length === 0) return;
    const kind = isIn(headings) ? 'heading' : 'paragraph';
    read.push({ kind: lists.length > 0 ? 'item' : kind, depth: lists.length, marker, parts: tidied });
    marker = undefined;
  };
  const addText = (text: string) => {
    parts.push({ text, isBold: isIn(bold), isItalic: isIn(italic), link: links.at(-1) });
  };
  const startItem = () => {
    const list = lists.at(-1);
    if (!list) return;
    list.count += 1;
    marker = list.isNumbered ? `${list.count}.` : '•';
  };

  const parser = new Parser({
    onopentag: (name, { href }) => {
      if (blocks.has(name)) endBlock();
      if (cells.has(name) && parts.length > 0) addText(' · ');
      open.push(name);
      if (name === 'a') links.push(webAddress(href));
      if (name === 'ul' || name === 'ol') lists.push({ isNumbered: name === 'ol', count: 0 });
      if (name === 'li') startItem();
      if (name === 'br') parts.push({ text: '\n' });
    },
    ontext: (text) => {
      if (!isIn(hidden)) addText(text.replace(/\s+/g, ' '));
    },
    onclosetag: (name) => {
      if (blocks.has(name)) endBlock();
      open.pop();
      if (name === 'a') links.pop();
      if (name === 'ul' || name === 'ol') lists.pop();
    },
  });
  parser.end(html);
  endBlock();
  return read;
};
