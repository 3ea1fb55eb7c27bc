import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import { LoginApiService } from '../api/LoginApiService';
import { describeSignIn } from '../session/restoreSessionInfo';

const refusals: readonly number[] = [
  HttpStatusCode.BAD_REQUEST,
  HttpStatusCode.UNAUTHORIZED,
  HttpStatusCode.FORBIDDEN,
];

/** Whether the portal's sign-in still holds. Only a refusal ends it: without a network nobody is signed out. */
export const isValidToken = async (): Promise<boolean> => {
  const reply = await LoginApiService.loginWeb(describeSignIn.byIdentity(authorizationManager.jwtToken));
  return !reply || !refusals.includes(reply.status);
};

interface Answers {
  resolve: () => void;
  reject: () => void;
}

/** Goes on one way while the portal's sign-in holds, the other way when it has ended. */
export const isCheckUserToken = async ({ resolve, reject }: Answers): Promise<void> => {
  if (await isValidToken()) resolve();
  else reject();
};
