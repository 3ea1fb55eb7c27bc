/** All land around a person has it on the map, once the map is close enough to show a town. */
export const townColour = '#EEEBE3';
