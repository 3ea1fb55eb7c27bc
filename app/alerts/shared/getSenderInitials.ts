/** The first letters of the first two names. */
export const getSenderInitials = (name?: string | null): string => {
  if (!name) return '';
  const [first = '', second] = name.split(' ').map((part) => part.trim());
  if (second === undefined) return first.charAt(0).toUpperCase();
  return first && second ? (first.charAt(0) + second.charAt(0)).toUpperCase() : '';
};
