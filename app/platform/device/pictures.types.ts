export interface Picture {
  uri: string;
  width: number;
  height: number;
  mimeType: 'image/jpeg';
}

export interface PictureOptions {
  /** Bytes: a larger picture is encoded again, with as much less quality as it is too large. */
  maximumSize: number;
  /** 0 to 1, for pictures that aren't JPEG yet; 1 when absent. */
  quality?: number;
  /** How many may be chosen; some phones let the person choose more. Any number when absent. */
  maximumCount?: number;
}

/** All return JPEG pictures, an empty list when the person chose none, and reject without the permission. */
export interface Pictures {
  takePhoto(options: PictureOptions): Promise<Picture[]>;
  choosePhotos(options: PictureOptions): Promise<Picture[]>;
  /** What the last run of the application has asked for, when the phone ended it over the camera. */
  takeUpPhotos(options: PictureOptions): Promise<Picture[]>;
}
