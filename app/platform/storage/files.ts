import { fetch } from 'expo/fetch';
import { Directory, File, Paths, UploadType } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import ReactNativeBlobUtil from 'react-native-blob-util';

import { applicationState } from '../device/applicationState';
import { isBeforeAndroid10 } from '../device/isBeforeAndroid10';
import { checkFileName } from './checkFileName';
import type { DownloadRequest, Files, KeptFor } from './files.types';
import { findSource } from './findSource';
import { openFolder, removeShown, removeTaken } from './openFolder';
import { sealFile, unsealFile } from './sealFile';

const readGrant = 1;

const toOpenFolder = async ({ url, name, headers }: DownloadRequest): Promise<string> => {
  const file = new File(openFolder(), checkFileName(name));
  // The console may need a while to put a report together. A task waits for a minute; `downloadFileAsync` for 10 seconds.
  await File.createDownloadTask(url, file, { headers }).downloadAsync();
  return file.uri;
};

/** A second "plan.pdf" gets a number. The system would give it one itself, and not say so. */
const findFreePath = async (name: string): Promise<string> => {
  const [, stem, ending] = /^(.+?)(\.[^.]*)?$/.exec(name) ?? [];
  const { exists, dirs } = ReactNativeBlobUtil.fs;
  const at = (count: number) => `${dirs.LegacyDownloadDir}/${stem}${count ? `-${count}` : ''}${ending ?? ''}`;
  let count = 0;
  while (await exists(at(count))) count += 1;
  return at(count);
};

/**
 * The system's download manager shows the progress itself. Before Android 10 it has to be told the place, from where no
 * other application may read: there the person looks at a copy.
 */
const toDownloads = async ({ url, name, headers, description }: DownloadRequest): Promise<string> => {
  const path = isBeforeAndroid10() ? await findFreePath(checkFileName(name)) : undefined;
  const addAndroidDownloads = {
    ...(path && { path }),
    useDownloadManager: true,
    storeInDownloads: true,
    notification: true,
    mediaScannable: true,
    title: checkFileName(name),
    description,
  };
  const reply = await ReactNativeBlobUtil.config({ addAndroidDownloads }).fetch('GET', url, headers);
  if (!path) return reply.path();
  const copy = new File(openFolder(), name);
  if (copy.exists) copy.delete();
  await fileAt(path).copy(copy);
  return copy.uri;
};

/** Some viewers say at once that they are done, and open only then. */
const settleMs = 1000;

const untilBack = (): Promise<void> =>
  new Promise((resolve) => {
    const look = (): void => {
      if (applicationState.current() !== 'active') return;
      stop();
      clearTimeout(timer);
      resolve();
    };
    const stop = applicationState.subscribe(look);
    const timer = setTimeout(look, settleMs);
  });

const fileAt = (path: string): File => new File(path.startsWith('/') ? `file://${path}` : path);

const boxFor = (purpose: KeptFor): Directory => new Directory(Paths.document, `kept-${purpose}`);

/** What is kept of a file, for whatever purpose. */
const findKept = ({ name }: File): File | undefined =>
  (['sent', 'draft'] as const).map((purpose) => new File(boxFor(purpose), name)).find(({ exists }) => exists);

const keepFile = async (file: File, copy: File): Promise<void> => {
  const kept = findKept(file);
  if (kept) await kept.copy(copy);
  else if (file.exists) await sealFile(file, copy);
};

let lastKeeping: Promise<unknown> = Promise.resolve();

const keep: Files['keep'] = async (purpose, paths) => {
  const box = boxFor(purpose);
  box.create({ idempotent: true });
  const names = paths.map((path) => fileAt(path).name);
  for (const file of box.list()) if (!names.includes(file.name)) file.delete();
  for (const path of paths) {
    const copy = new File(box, fileAt(path).name);
    if (!copy.exists) await keepFile(fileAt(path), copy);
  }
};

export const files: Files = {
  download: async (request) => {
    const source = await findSource(fetch, request);
    const download = request.folder === 'open' ? toOpenFolder : toDownloads;
    return download({ ...request, ...source });
  },
  open: async (path) => {
    const data = path.startsWith('content:') ? path : fileAt(path).contentUri;
    await startActivityAsync('android.intent.action.VIEW', { data, flags: readGrant });
    await untilBack();
  },
  close: async (paths) => {
    const names = paths?.map((path) => fileAt(path).name);
    for (const file of openFolder().list()) if (!names || names.includes(file.name)) file.delete();
    if (names) return;
    await removeShown();
    removeTaken();
  },
  keep: (purpose, paths) => {
    const keeping = lastKeeping.then(() => keep(purpose, paths));
    lastKeeping = keeping.catch(() => undefined);
    return keeping;
  },
  find: async (path) => {
    // What the last run has left there goes with the first use: it must not be found before.
    openFolder();
    const file = fileAt(path);
    if (file.exists) return file.uri;
    const kept = findKept(file);
    if (!kept) return undefined;
    const opened = new File(openFolder(), file.name);
    return opened.exists
      ? opened.uri
      : unsealFile(kept, opened).then(
          () => opened.uri,
          () => undefined,
        );
  },
  upload: async ({ url, path, field, mimeType, headers }) => {
    const form = { uploadType: UploadType.MULTIPART, fieldName: field, mimeType, headers };
    const { status, body } = await fileAt(path).upload(url, form);
    return { status, data: body };
  },
};
