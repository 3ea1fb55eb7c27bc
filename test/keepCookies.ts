import type * as Axios from 'axios';

/** Phones and browsers keep cookies by themselves, Node doesn't. Returns what ends it. */
export const keepCookies = (): (() => void) => {
  const { default: axios } = jest.requireActual<typeof Axios>('axios');
  let kept: string | undefined;
  const writing = axios.interceptors.request.use((request) => {
    if (kept) request.headers.set('Cookie', kept);
    return request;
  });
  const reading = axios.interceptors.response.use((reply) => {
    kept = reply.headers['set-cookie']?.[0]?.split(';')[0] ?? kept;
    return reply;
  });
  return () => {
    axios.interceptors.request.eject(writing);
    axios.interceptors.response.eject(reading);
  };
};
