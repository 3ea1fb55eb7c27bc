import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { client } from '../../core/network/client';
import type { ApiResult } from '../../core/network/HttpClient.types';

/** Brings the body of a success into shape. One that doesn't fit counts as no reply; a refusal passes as it is. */
export const shapeBody = <Data>(
  reply: ApiResult | undefined,
  read: (body: unknown) => Data | undefined,
): ApiResult<Data> | undefined => {
  if (reply?.status !== HttpStatusCode.SUCCESS) return reply as ApiResult<Data> | undefined;
  const data = read(reply.data);
  return data && { ...reply, data };
};

/** Somebody else's alert, or one that the service has deleted. */
export const isGone = (status: unknown): boolean =>
  status === HttpStatusCode.FORBIDDEN || status === HttpStatusCode.NOT_FOUND || status === 410;

/** The client of the notification service for everything about a person's alerts. */
export const alertClient = (baseUrl?: string, timeoutMs?: number) =>
  client(baseUrl, { isPersonal: true, timeoutMs });
