import { RelativePathUrl } from '../config/RelativePathUrl';

const toPattern = (path: string): RegExp =>
  new RegExp(`^/?${path.replace(/^\//, '').replace(/\{\w+\}/g, '[^/]+')}(?=[/?]|$)`, 'i');

/** The longest first: a path may begin as another one does. */
const patterns = Object.entries(RelativePathUrl)
  .sort(([, first], [, second]) => second.length - first.length)
  .map(([name, path]) => [name, toPattern(path)] as const);

/** What the log calls a request: the names of its fixed paths, and none of the values between them. */
export const nameRequest = (path: string): string => {
  for (const [name, pattern] of patterns) {
    const rest = path.replace(pattern, '');
    if (rest !== path) return [name, nameRequest(rest)].filter(Boolean).join(' ');
  }
  const next = path.indexOf('/', 1);
  return next < 0 ? '' : nameRequest(path.slice(next));
};
