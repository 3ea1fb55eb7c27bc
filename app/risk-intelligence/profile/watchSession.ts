import { authorizationManager } from '../../core/network/authorizationManager';

/**
 * Returns a test whether the person who is signed in now still is. What a service answers to a person who has
 * signed out meanwhile must not be kept for the next one.
 */
export const watchSession = (): (() => boolean) => {
  const token = authorizationManager.jwtToken;
  return () => authorizationManager.jwtToken === token;
};
