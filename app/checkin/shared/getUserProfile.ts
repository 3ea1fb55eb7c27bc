import type { UserDetails } from '../../auth/types';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { CheckInApiService } from './CheckInApiService';

/** The person's profile; nothing without an answer that holds one. */
export const getUserProfile = async (): Promise<UserDetails | undefined> => {
  const reply = await CheckInApiService.getUserProfile();
  return reply?.status === HttpStatusCode.SUCCESS ? reply.data : undefined;
};
