/** Files that the application stored: they last as long as the page, like the addresses that show them. */
const shelf = new Map<string, string>();

export const putOnShelf = (path: string, content: Blob): void => {
  const former = shelf.get(path);
  if (former) URL.revokeObjectURL(former);
  shelf.set(path, URL.createObjectURL(content));
};

export const addressOnShelf = (path: string): string => {
  const address = shelf.get(path);
  if (!address) throw new Error('No such file');
  return address;
};
