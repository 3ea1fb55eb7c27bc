import { readdirSync, readFileSync } from 'node:fs';

import { writeFormatted } from './writeFormatted';

/**
 * Puts a new text into the table of every language, in English as long as nobody has translated it.
 * Run it with `npx tsx scripts/add-text.ts sendersTitle "Senders"`.
 */
const folder = 'app/localization/tables';

const [key = '', english = ''] = process.argv.slice(2);
if (!/^[a-z]\w*$/i.test(key) || !english.trim())
  throw new Error('It takes a key and its English words: sendersTitle "Senders"');

/** Behind the last text. A table without the names of countries holds only what its parent says otherwise. */
const end = /(?=\n\s*\.\.\.names,)/;

const tables = readdirSync(folder)
  .filter((file) => file.endsWith('.ts'))
  .map((file) => ({ file: `${folder}/${file}`, text: readFileSync(`${folder}/${file}`, 'utf8') }))
  .filter(({ text }) => end.test(text));

const taken = tables.find(({ text }) => new RegExp(`^ {2}${key}:`, 'm').test(text));
if (taken) throw new Error(`${taken.file} has a text "${key}" already`);

const addText = async (): Promise<void> => {
  for (const { file, text } of tables)
    await writeFormatted(
      file,
      text.replace(end, () => `  ${key}: ${JSON.stringify(english)},\n`),
    );
  const untranslated = tables.map(({ file }) => file).filter((file) => !file.endsWith('en_US.ts'));
  console.log(`Still in English, and want a translation:\n${untranslated.join('\n')}`);
};

void addText();
