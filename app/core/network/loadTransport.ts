/** The HTTP library. The first picture of a signed-out start needs no request, so it doesn't wait for it. */
export const loadTransport = () => import('axios').then(({ default: axios }) => axios);
