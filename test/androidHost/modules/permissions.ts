import type { Asked, Device } from '../device';

/** What the libraries say of a permission. */
export const answerOf = ({ allowed }: Device, asked: Asked, android: object = {}) => {
  const granted = allowed.has(asked);
  return { status: granted ? 'granted' : 'denied', granted, canAskAgain: true, expires: 'never', android };
};
