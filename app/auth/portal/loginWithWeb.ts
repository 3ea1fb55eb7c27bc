import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { log } from '../../core/utils/log';
import { LoginApiService } from '../api/LoginApiService';
import type { LoginAccount } from '../types';

/** The accounts of somebody whose identity a portal's page has confirmed. Without a reply it can be tried again. */
export const loginWithWeb = async (
  identity: string,
): Promise<readonly LoginAccount[] | 'failed' | 'noReply'> => {
  const reply = await LoginApiService.loginWeb(identity);
  if (!reply) return 'noReply';
  const isAccepted = reply.status === HttpStatusCode.SUCCESS && reply.data?.succeeded === true;
  if (isAccepted && reply.data?.result.length) return reply.data.result;
  log('web View: Login failed', reply.status);
  return 'failed';
};
