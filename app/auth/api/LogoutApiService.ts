import { AcceptType, RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { HttpClient } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import { nothing } from '../../core/utils/readers';
import type { LeftSession } from '../types';

export const LogoutApiService = {
  /** Ends a session that the phone has forgotten. Returns whether the service knows of it: a refusal won't change. */
  logOut: async ({ baseUrl, accessToken, deviceToken, contactId }: LeftSession): Promise<boolean> => {
    const headers = {
      [RequestHeader.ACCEPT]: AcceptType.JSON,
      [RequestHeader.AUTHORIZATION]: `Bearer ${accessToken}`,
    };
    const service = new HttpClient(baseUrl, { tokenType: 'none', headers });
    const reply = await service.get(joinPath(RelativePathUrl.LogOut, deviceToken, contactId), nothing);
    return reply.fate === 'taken' || (reply.fate === 'refused' && reply.reason !== 'notNow');
  },
};
