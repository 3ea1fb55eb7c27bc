import { InitiatorColor } from '../../core/config/InitiatorColor';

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
