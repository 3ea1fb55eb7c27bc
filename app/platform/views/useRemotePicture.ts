import { useEffect } from 'react';

import { removeShown } from '../storage/openFolder';
import type { UseRemotePicture } from './useRemotePicture.types';

/** The phone's picture views send headers themselves. What only the person may read goes when the view closes. */
export const useRemotePicture: UseRemotePicture = (url, headers) => {
  const isPrivate = headers !== undefined;
  useEffect(() => () => void (isPrivate && removeShown().catch(() => undefined)), [isPrivate]);
  return { uri: url, headers };
};
