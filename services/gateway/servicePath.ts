export interface ServicePath {
  environment: string;
  group: string;
  /** Below the group, as it was sent. */
  path: string;
  query: string;
}

/** /services/{environment}/{group}/... */
export const readServicePath = (url: string): ServicePath | undefined => {
  const [, environment, group, path = '/', query = ''] =
    /^\/services\/([^/?]+)\/([^/?]+)(\/[^?]*)?(?:\?(.*))?$/.exec(url) ?? [];
  return environment && group ? { environment, group, path, query } : undefined;
};
