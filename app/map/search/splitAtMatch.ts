/** A name in three runs: before the typed text, the text as the name writes it, and after it. */
export const splitAtMatch = (
  name: string,
  text: string,
): readonly [before: string, match: string, after: string] => {
  const sought = new RegExp(text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'), 'i');
  const found = text ? sought.exec(name) : null;
  if (!found) return [name, '', ''];
  const [match] = found;
  return [name.slice(0, found.index), match, name.slice(found.index + match.length)];
};
