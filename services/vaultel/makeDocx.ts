/*
 * Turns lines of text into a Word document: each line becomes a paragraph, and makeZip packs the
 * three XML parts. The path word/document.xml has to be the same in the content types, in the
 * relationship and as the key of the part itself.
 */
import { makeZip } from './makeZip';

const head = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>';
const formats = 'http://schemas.openxmlformats.org';

const paragraph = (text: string): string => {
  // Ampersands go first: done second, the one that belongs to an escaped less-than sign would be
  // escaped again.
  const safe = text.replace(/&/g, '&amp;').replace(/</g, '&lt;');
  return `<w:p><w:r><w:t>${safe}</w:t></w:r></w:p>`;
};

/** The least that word processors open. */
export const makeDocx = (lines: string[]): Buffer =>
  makeZip({
    '[Content_Types].xml': `${head}<Types xmlns="${formats}/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/word/document.xml" ContentType="application/vnd.openxmlformats-officedocument.wordprocessingml.document.main+xml"/></Types>`,
    '_rels/.rels': `${head}<Relationships xmlns="${formats}/package/2006/relationships"><Relationship Id="r1" Type="${formats}/officeDocument/2006/relationships/officeDocument" Target="word/document.xml"/></Relationships>`,
    'word/document.xml': `${head}<w:document xmlns:w="${formats}/wordprocessingml/2006/main"><w:body>${lines.map(paragraph).join('')}</w:body></w:document>`,
  });
