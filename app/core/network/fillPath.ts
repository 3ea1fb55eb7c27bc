import { joinPath } from './joinPath';

/** Puts encoded values into a path with names in braces: `fillPath('/api/portal/{portalId}', { portalId })`. */
export const fillPath = (path: string, values: Readonly<Record<string, string | number>>): string =>
  path.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    const value = values[name];
    return value === undefined ? placeholder : joinPath('', value).slice(1);
  });
