/**
 * A hotel's sign-in page answers in place of every service, and with a success. The services answer with JSON or
 * with nothing.
 */
export const isForeignText = (body: unknown): boolean => typeof body === 'string' && body !== '';
