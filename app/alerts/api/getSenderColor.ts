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

/** The first letters of the first two names. */
export const getSenderInitials = (name?: string | null): string => {
  if (!name) return '';
  const [first = '', second] = name.split(' ').map((part) => part.trim());
  if (second === undefined) return first.charAt(0).toUpperCase();
  return first && second ? (first.charAt(0) + second.charAt(0)).toUpperCase() : '';
};

/** Colours of a sender's initial, by the character code of that initial. */
const InitiatorColor = Object.freeze({
  numCharLowerBound: 48,
  numCharUpperBound: 57,
  letterCharLowerBound: 65,
  letterCharUpperBound: 90,
  color1: '#4D0F9A',
  color2: '#2D8A8B',
  color3: '#00BDAB',
  color4: '#6CDC7C',
  color5: '#3777BC',
} as const);

const { numCharLowerBound, numCharUpperBound, letterCharLowerBound, letterCharUpperBound } = InitiatorColor;
const { color1, color2, color3, color4, color5 } = InitiatorColor;

const digitColors = [color3, color4, color1, color2];
const letterColors = [color4, color1, color2, color3];

/** The colour of a sender who brings none. */
export const getInitiatorColor = (initials = ''): string => {
  const code = initials.charAt(0).toUpperCase().charCodeAt(0);
  if (code >= numCharLowerBound && code <= numCharUpperBound) return digitColors[code % 4] ?? color5;
  if (code >= letterCharLowerBound && code <= letterCharUpperBound) return letterColors[code % 4] ?? color5;
  return color5;
};
