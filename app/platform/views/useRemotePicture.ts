import type { UseRemotePicture } from './useRemotePicture.types';

/** The phone's picture views send headers themselves. */
export const useRemotePicture: UseRemotePicture = (url, headers) => ({ uri: url, headers });
