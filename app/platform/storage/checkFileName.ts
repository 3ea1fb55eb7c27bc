/** The name must stay inside its folder. */
export const checkFileName = (name: string): string => {
  if (/[/\\\0]/.test(name) || ['', '.', '..'].includes(name)) throw new Error('Not a plain file name');
  return name;
};
