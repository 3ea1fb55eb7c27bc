/**
 * Writes a one-page PDF from lines of text, the first as the heading. Text and link areas are
 * placed separately from the index of a line, so the steps in writeLine and the heights in
 * writeLink must change together. Objects get their numbers from their order in the array, and
 * references such as 4 0 R rely on it. Lengths count characters, which equal bytes because the
 * result is written as latin1.
 */
const escapeText = (text: string): string => text.replace(/[\\()]/g, '\\$&').replace(/’/g, '\\222');

const writeLine = (text: string, at: number): string =>
  `${at === 0 ? '/F1 20 Tf' : '/F1 12 Tf'} (${escapeText(text)}) Tj 0 ${at === 0 ? -30 : -20} Td`;

/** The address in a line can be pressed. */
const writeLink = (text: string, at: number): string => {
  const address = /https?:\S+/.exec(text)?.[0];
  const foot = at === 0 ? 770 : 760 - 20 * at;
  const place = `[60 ${foot - 4} 535 ${foot + 14}]`;
  return address
    ? `<< /Type /Annot /Subtype /Link /Rect ${place} /Border [0 0 0] /A << /S /URI /URI (${address}) >> >>`
    : '';
};

/** One page of text. */
export const makePdf = (lines: string[]): Buffer => {
  const content = `BT 60 770 Td ${lines.map(writeLine).join('\n')} ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> ' +
      `/Annots [${lines.map(writeLink).join(' ')}] >>`,
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ].map((body, at) => `${at + 1} 0 obj\n${body}\nendobj\n`);
  const head = '%PDF-1.4\n';
  const starts = objects.map((_, at) => head.length + objects.slice(0, at).join('').length);
  // Each entry takes exactly 20 bytes, so the space before the line break has to stay.
  const table = starts.map((start) => `${String(start).padStart(10, '0')} 00000 n \n`).join('');
  // Counts the free entry 0 as well: five objects give 6.
  const count = objects.length + 1;
  const end = head.length + objects.join('').length;
  const tail = `xref\n0 ${count}\n0000000000 65535 f \n${table}trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${end}\n%%EOF\n`;
  return Buffer.from(head + objects.join('') + tail, 'latin1');
};
