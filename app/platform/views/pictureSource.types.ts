import type { ImageSourcePropType } from 'react-native';

/** Chooses the file of a bundled picture that fits the screen's density; there is one each for 1, 2 and 3. */
export type PictureSource = (picture: ImageSourcePropType) => ImageSourcePropType;
