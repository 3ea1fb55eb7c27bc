import { useEffect, useState } from 'react';

import type { UseRemotePicture } from './useRemotePicture.types';

const load = async (url: string, headers: Record<string, string>): Promise<string> => {
  const reply = await fetch(url, { headers });
  if (!reply.ok) throw new Error(`The picture was answered with ${reply.status}`);
  return URL.createObjectURL(await reply.blob());
};

/** A browser's pictures can't send headers: the bytes are fetched first. */
export const useRemotePicture: UseRemotePicture = (url, headers) => {
  const [address, setAddress] = useState<string>();
  const key = headers && JSON.stringify(headers);
  useEffect(() => {
    if (!key) return;
    const loading = load(url, JSON.parse(key) as Record<string, string>);
    // A picture that can't be loaded stays away.
    loading.then(setAddress, () => undefined);
    return () => void loading.then(URL.revokeObjectURL, () => undefined);
  }, [url, key]);
  if (!key) return { uri: url };
  return address ? { uri: address } : undefined;
};
