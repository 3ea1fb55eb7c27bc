import { log } from '../../core/utils/log';
import { LoginApiService } from '../api/LoginApiService';
import { faultOf } from '../api/problemOf';
import type { LoginAccount } from '../types';

/** The accounts of somebody whose identity a portal's page has confirmed. Without a reply it can be tried again. */
export const loginWithWeb = async (
  identity: string,
): Promise<readonly LoginAccount[] | 'failed' | 'noReply'> => {
  const reply = await LoginApiService.loginWeb(identity);
  if (reply.fate === 'taken' && reply.data.length > 0) return reply.data;
  log('web View: Login failed', reply.status);
  return faultOf(reply);
};
