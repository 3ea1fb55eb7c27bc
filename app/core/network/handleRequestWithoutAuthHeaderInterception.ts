import { RequestHeader } from '../config/RequestHeader';
import type { HttpRequest } from './HttpClient.types';

/** For outside services: no token of the person and no header but the client's own reaches them. */
export const handleRequestWithoutAuthHeaderInterception = ({
  tokenType: _,
  headers: { [RequestHeader.AUTHORIZATION]: __, ...headers },
  ...request
}: HttpRequest): HttpRequest => ({ ...request, headers, commonHeaders: {} });
