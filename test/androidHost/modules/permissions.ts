import type { Asked, Device } from '../device';

/** What the libraries say of a permission. */
export const answerOf = ({ permissions }: Device, asked: Asked, android: object = {}) => {
  const permission = permissions[asked];
  return {
    status: permission === 'granted' ? 'granted' : 'denied',
    granted: permission === 'granted',
    canAskAgain: permission !== 'blocked',
    expires: 'never',
    android,
  };
};
