import axios, { type AxiosResponse } from 'axios';

import type { Device } from '../device';

export interface PhoneRequest {
  method: string;
  url: string;
  headers?: Record<string, string>;
  body?: string | Uint8Array | null;
  timeoutMs?: number;
  followsRedirects?: boolean;
  signal?: AbortSignal;
}

/** How long an application that is behind keeps its network on Android 15, when it neither works nor has a service. */
const graceMs = 5000;

const hasNetwork = (device: Device): boolean => {
  const isKept =
    device.state === 'active' || device.tasksUnderWay > 0 || device.foregroundService !== undefined;
  return device.isOnline && (isKept || Date.now() - device.behindSince < graceMs);
};

/** This phone's world consists of the local back end: every name below "localhost" means this machine. */
export const isReachable = (device: Device, url: string): boolean =>
  hasNetwork(device) && /^(http|ws):\/\/([\w-]+\.)*localhost[:/]/.test(url);

export const unreachable = 'Unable to resolve host: No address associated with hostname';

/** A request as the phone's own network code sends it. */
export const send = async (
  device: Device,
  { url, body, followsRedirects = true, timeoutMs, ...request }: PhoneRequest,
): Promise<AxiosResponse<Buffer>> => {
  if (!isReachable(device, url)) throw new Error(unreachable);
  return axios.request<Buffer>({
    ...request,
    url,
    // The script's own bytes are none to this library.
    data: typeof body === 'string' ? body : body ? Buffer.from(body) : undefined,
    timeout: timeoutMs,
    lookup: (_name, _options, found) => found(null, '127.0.0.1', 4),
    maxRedirects: followsRedirects ? 20 : 0,
    responseType: 'arraybuffer',
    transformRequest: (content: unknown) => content,
    validateStatus: () => true,
  });
};

export const headersOf = ({ headers }: AxiosResponse): [string, string][] =>
  Object.entries(headers).map(([name, value]) => [name, String(value)]);
