import { isValidToken } from './isValidToken';

interface Answers {
  resolve: () => void;
  reject: () => void;
}

/** Goes on one way while the portal's sign-in holds, the other way when it has ended. */
export const isCheckUserToken = async ({ resolve, reject }: Answers): Promise<void> => {
  if (await isValidToken()) resolve();
  else reject();
};
