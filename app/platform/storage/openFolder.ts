import { Directory, File, Paths } from 'expo-file-system';

let isFirst = true;

/** The one place where people's files lie readable: what they look at, have just picked, or what is about to be sent. */
export const openFolder = (): Directory => {
  const folder = new Directory(Paths.cache, 'open');
  // What the last run has left.
  if (isFirst && folder.exists) folder.delete();
  isFirst = false;
  folder.create({ idempotent: true, intermediates: true });
  return folder;
};

/** The camera and the library leave copies elsewhere, where nobody would remove them. */
export const takeOver = async (uri: string): Promise<string> => {
  const copy = new File(uri);
  await copy.move(new File(openFolder(), copy.name));
  return copy.uri;
};

/** Where the camera writes. A photo stays there when the phone has ended the application behind it. */
export const cameraFolder = (): Directory => new Directory(Paths.cache, 'ImagePicker');

/** Nobody comes back to a report of which it was to be a part. */
export const removeTaken = (): void => {
  if (cameraFolder().exists) cameraFolder().delete();
};

/**
 * The system's views keep copies of what they have fetched. Those of pictures make their folder anew when it is gone; in
 * "http-cache" earlier versions have left replies of the services.
 */
export const removeShown = async (): Promise<void> => {
  const folders = ['image_cache', 'http-cache'].map((name) => new Directory(Paths.cache, name));
  for (const folder of folders) if (folder.exists) folder.delete();
};
