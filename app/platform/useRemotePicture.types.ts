import type { ImageURISource } from 'react-native';

/** The source of a picture that is only served with request headers; undefined until it is there. */
export type UseRemotePicture = (url: string, headers?: Record<string, string>) => ImageURISource | undefined;
