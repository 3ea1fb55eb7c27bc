import { aesDecryptAsync, aesEncryptAsync, AESEncryptionKey, AESSealedData } from 'expo-crypto';
import { File } from 'expo-file-system';

import { secureStorage } from './secureStorage';

const keyName = 'FILE_KEY';

/** One for the phone, made with its first file. */
const loadKey = async (): Promise<AESEncryptionKey> => {
  const known = await secureStorage.get(keyName);
  if (known) return AESEncryptionKey.import(known, 'base64');
  const fresh = await AESEncryptionKey.generate();
  await secureStorage.set(keyName, await fresh.encoded('base64'));
  return fresh;
};

/** Under its name a file is whole, whenever the application ends, or the phone is full. */
const write = async (file: File, content: Uint8Array): Promise<void> => {
  const part = new File(`${file.uri}.part`);
  part.write(content);
  await part.move(file);
};

/** Writes what a file holds, so that only this phone can read it. */
export const sealFile = async (file: File, sealed: File): Promise<void> => {
  const content = await aesEncryptAsync(await file.bytes(), await loadKey());
  await write(sealed, await content.combined());
};

export const unsealFile = async (sealed: File, file: File): Promise<void> => {
  const content = AESSealedData.fromCombined(await sealed.bytes());
  await write(file, await aesDecryptAsync(content, await loadKey()));
};
