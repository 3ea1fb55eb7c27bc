import type { ImageURISource } from 'react-native';

/** The source of a picture that is only served with request headers; undefined until it is there. */
export type UseRemotePicture = (
  url: string,
  headers: Record<string, string> | undefined,
  /** It can't be fetched. What the picture view itself can't load it tells itself. */
  onFail: () => void,
) => ImageURISource | undefined;
