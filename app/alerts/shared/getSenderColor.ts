const colors = [
  ...['#3182bd', '#6baed6', '#9ecae1', '#c6dbef'],
  ...['#e6550d', '#fd8d3c', '#fdae6b', '#fdd0a2'],
  ...['#31a354', '#74c476', '#a1d99b', '#c7e9c0'],
  ...['#756bb1', '#9e9ac8', '#bcbddc', '#dadaeb'],
  ...['#636363', '#969696', '#bdbdbd', '#d9d9d9'],
];
const otherColor = '#00BFA5';
const codeOfA = 65;
const letters = 26;

/** A colour for each letter that a name can begin with. */
export const getSenderColor = (name?: string | null): string => {
  const letter = (name ?? '').charAt(0).toUpperCase().charCodeAt(0) - codeOfA;
  const isLetter = letter >= 0 && letter < letters;
  return (isLetter && colors[letter % colors.length]) || otherColor;
};
