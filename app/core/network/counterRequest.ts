let count = 0;

export const counterRequest = (): number => {
  count += 1;
  return count;
};
