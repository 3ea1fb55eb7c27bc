import type { Cookies } from './cookies.types';

const read = (): Record<string, string> =>
  Object.fromEntries(
    document.cookie
      .split('; ')
      .filter(Boolean)
      .map((pair) => [pair.slice(0, pair.indexOf('=')), pair.slice(pair.indexOf('=') + 1)]),
  );

/** "halvern.phone.alerts.localhost" may clear the cookies of each part of its name that it shares with others. */
const domains = (): string[] => {
  const labels = window.location.hostname.split('.');
  return labels.slice(0, -1).map((_, index) => labels.slice(index).join('.'));
};

const expire = (name: string): void => {
  const gone = `${name}=; path=/; max-age=0`;
  document.cookie = gone;
  domains().forEach((domain) => (document.cookie = `${gone}; domain=${domain}`));
};

/** Portal pages and application share a site: what the portals set for the whole site stands here too. */
export const cookies: Cookies = {
  get: () => Promise.resolve(read()),
  clearAll: async () => Object.keys(read()).forEach(expire),
};
