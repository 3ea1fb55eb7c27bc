import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import { LoginApiService } from '../api/LoginApiService';
import { describeSignIn } from '../session/describeSignIn';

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
