/** Colours of a sender's initial, by the character code of that initial. */
export const InitiatorColor = Object.freeze({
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
