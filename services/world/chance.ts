/** Between 0 and 1, always the same for the same text: what looks like chance stays as it is when asked again. */
export const chance = (seed: string): number => {
  let mixed = 2166136261;
  for (const sign of seed) mixed = Math.imul(mixed ^ (sign.codePointAt(0) ?? 0), 16777619);
  mixed = Math.imul(mixed ^ (mixed >>> 15), 2246822507);
  mixed = Math.imul(mixed ^ (mixed >>> 13), 3266489909);
  return ((mixed ^ (mixed >>> 16)) >>> 0) / 2 ** 32;
};

export const pick = <One>(choices: readonly One[], seed: string): One =>
  choices[Math.floor(chance(seed) * choices.length)] as One;
