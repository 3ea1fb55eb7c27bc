import type { AxiosRequestConfig } from 'axios';

/** A reply can send a request on to another host. Platforms take every header but the usual authorization along. */
export interface Redirects {
  /** For the HTTP library: the request ends at the address that it was sent to. */
  refused: AxiosRequestConfig;
}
