import { Directory, File, Paths, UploadType } from 'expo-file-system';
import { getContentUriAsync } from 'expo-file-system/legacy';
import { startActivityAsync } from 'expo-intent-launcher';
import ReactNativeBlobUtil from 'react-native-blob-util';

import { checkFileName } from './checkFileName';
import type { DownloadRequest, Files, KeptFor } from './files.types';

const readGrant = 1;

const toDocuments = async ({ url, name, headers }: DownloadRequest): Promise<string> => {
  const path = Paths.join(Paths.document, checkFileName(name));
  await File.downloadFileAsync(url, new File(path), { headers, idempotent: true });
  return path;
};

/** The system's download manager may write there without a permission, and shows the progress itself. */
const toDownloads = async ({ url, name, headers, description }: DownloadRequest): Promise<string> => {
  const addAndroidDownloads = {
    useDownloadManager: true,
    storeInDownloads: true,
    notification: true,
    mediaScannable: true,
    title: checkFileName(name),
    description,
  };
  const reply = await ReactNativeBlobUtil.config({ addAndroidDownloads }).fetch('GET', url, headers);
  return reply.path();
};

const fileAt = (path: string): File => new File(path.startsWith('/') ? `file://${path}` : path);

const boxFor = (purpose: KeptFor): Directory => new Directory(Paths.document, `kept-${purpose}`);

const findFile = (path: string): File | undefined => {
  const file = fileAt(path);
  const kept = (['sent', 'draft'] as const).map((purpose) => new File(boxFor(purpose), file.name));
  return [file, ...kept].find(({ exists }) => exists);
};

export const files: Files = {
  download: async (request) => (request.folder === 'documents' ? toDocuments(request) : toDownloads(request)),
  open: async (path) => {
    const data = path.startsWith('content:') ? path : await getContentUriAsync(path);
    await startActivityAsync('android.intent.action.VIEW', { data, flags: readGrant });
  },
  keep: async (purpose, paths) => {
    const box = boxFor(purpose);
    box.create({ idempotent: true });
    const names = paths.map((path) => fileAt(path).name);
    for (const file of box.list()) if (!names.includes(file.name)) file.delete();
    for (const path of paths) {
      const copy = new File(box, fileAt(path).name);
      if (!copy.exists) await findFile(path)?.copy(copy);
    }
  },
  find: (path) => Promise.resolve(findFile(path)?.uri),
  upload: async ({ url, path, field, mimeType, headers }) => {
    const form = { uploadType: UploadType.MULTIPART, fieldName: field, mimeType, headers };
    const { status, body } = await fileAt(path).upload(url, form);
    return { status, data: body };
  },
};
