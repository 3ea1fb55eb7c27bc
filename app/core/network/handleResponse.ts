import type { ApiResult } from './ApiResult';
import type { HttpReply } from './HttpClient.types';

export const handleResponse = ({ status, data, url }: HttpReply): ApiResult => ({
  status,
  data,
  arguments: url,
});
