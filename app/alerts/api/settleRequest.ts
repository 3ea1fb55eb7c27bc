import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { ApiResult } from '../../core/network/HttpClient.types';
import type { AppAction } from '../../core/store/createReducer';
import { closeGenericError } from '../../core/store/modalActions';

/** The action that a reply ends in. Only 200 is a success, and 420 says that the service had no network. */
export const settleRequest = <Data>(
  reply: ApiResult<Data> | undefined,
  succeed: (reply: ApiResult<Data>) => AppAction,
  fail: (error: unknown) => AppAction,
): AppAction => {
  if (reply?.status === HttpStatusCode.SUCCESS) return succeed(reply);
  if (reply?.status === HttpStatusCode.NO_NETWORK_CONNECTION) return closeGenericError();
  return fail({ status: reply?.status });
};
