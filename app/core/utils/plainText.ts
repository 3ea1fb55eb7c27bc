const latin = { ß: 'ss', æ: 'ae', œ: 'oe', ø: 'o', ł: 'l', đ: 'd', ð: 'd', þ: 'th', ı: 'i' };
const otherAlphabets = { ς: 'σ', ى: 'ي', ی: 'ي', ک: 'ك', ة: 'ه' };
const signs = { '’': '', '‐': ' ', '–': ' ' };

/** What people type for letters that no table of accents joins. */
const others: Partial<Record<string, string>> = { ...latin, ...otherAlphabets, ...signs };
const isOther = new RegExp(`[${Object.keys(others).join('')}]`, 'g');

/** Accents, hamza and vowel signs. The vowels of Hindi and Thai are marks, too, but nobody leaves them out. */
const marks = /[\u0300-\u036f\u0591-\u05c7\u0610-\u061a\u0640\u064b-\u065f\u0670\u093c]/g;

const isAscii = /^[\0-\x7f]*$/;

/** Most texts of a long inbox need no table. */
const toPlainLetters = (text: string): string =>
  isAscii.test(text)
    ? text.toLowerCase()
    : text
        .normalize('NFKD')
        .replace(marks, '')
        .toLowerCase()
        .replace(isOther, (letter) => others[letter] ?? letter);

/** Two blanks, or the end of a line. Few texts have them, and a search goes through thousands with each letter. */
const oddBlank = /\s\s|[^\S ]/;

/** For comparing what people type with what is written: without accents, capitals and marks, in every alphabet. */
export const plainText = (text: string): string => {
  const plain = toPlainLetters(text).replaceAll('-', ' ').replaceAll("'", '').replaceAll('.', '');
  return oddBlank.test(plain) ? plain.replace(/\s+/g, ' ') : plain;
};

type Text = string | null | undefined;

/** Keyboards put a blank behind a word. */
const readWanted = (typed: string): string => plainText(typed.trim() || typed);

/** Tells whether one of the texts contains what was typed. */
export const searchFor = (typed: string): ((...texts: Text[]) => boolean) => {
  const wanted = readWanted(typed);
  return (...texts) => texts.some((text) => !!text && plainText(text).includes(wanted));
};

/** Searches a list of thousands anew with each letter that is typed: its texts are made plain only once. */
export const createSearch = <Item extends object>(textsOf: (item: Item) => Text[]) => {
  const known = new WeakMap<Item, string>();
  const plainOf = (item: Item): string => {
    const plain =
      known.get(item) ??
      textsOf(item)
        .map((text) => plainText(text ?? ''))
        .join('\n');
    known.set(item, plain);
    return plain;
  };
  return (items: readonly Item[], typed: string): Item[] => {
    const wanted = readWanted(typed);
    return items.filter((item) => plainOf(item).includes(wanted));
  };
};

/** In Chinese, Japanese and Korean a letter is a word. */
const isWord = /[\u3040-\u30ff\u3400-\u9fff\uac00-\ud7a3]/;

/** Whether there is enough to search for. The limit is one of alphabets. */
export const isLongEnough = (typed: string, shortest: number): boolean =>
  typed.length >= shortest || isWord.test(typed);
