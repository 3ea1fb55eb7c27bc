/**
 * The application begins after the script's first run, in a task of its own. Under the browser's tools, and so in the
 * benchmark, each error is noted with its place, even those that libraries make and catch as they load. For one that is made
 * in the first run the browser parses the whole script again, a tenth of the start.
 */
export const firstTask = { run: (begin: () => void): void => void setTimeout(begin) };
