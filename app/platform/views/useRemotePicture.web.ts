import { useEffect, useState } from 'react';

import type { UseRemotePicture } from './useRemotePicture.types';

const load = async (url: string, headers: Record<string, string>): Promise<string> => {
  const reply = await fetch(url, { headers });
  if (!reply.ok) throw new Error(`The picture was answered with ${reply.status}`);
  return URL.createObjectURL(await reply.blob());
};

/** A browser's pictures can't send headers: the bytes are fetched first. */
export const useRemotePicture: UseRemotePicture = (url, headers, onFail) => {
  const [address, setAddress] = useState<string>();
  const key = headers && JSON.stringify(headers);
  useEffect(() => {
    if (!key) return;
    let isCurrent = true;
    const loading = load(url, JSON.parse(key) as Record<string, string>);
    loading.then(setAddress, () => isCurrent && onFail());
    return () => {
      isCurrent = false;
      loading.then(URL.revokeObjectURL, () => undefined);
    };
  }, [url, key, onFail]);
  if (!key) return { uri: url };
  return address ? { uri: address } : undefined;
};
