/** The phone may have started the script for a message in the background: it begins at once. */
export const firstTask = { run: (begin: () => void): void => begin() };
