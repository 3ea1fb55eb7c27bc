import { useEffect } from 'react';

import { StorageKeys } from '../../core/config/StorageKeys';
import type { ScreenRoute } from '../../core/navigation/ScreenEntry';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { attempt } from '../../core/utils/attempt';
import { createLock } from '../../core/utils/createLock';
import { Time } from '../../core/utils/dayjs';
import type { Picture } from '../../platform/device/pictures.types';
import { files } from '../../platform/storage/files';
import { secureStorage } from '../../platform/storage/secureStorage';
import type { SentrelDraft } from '../types';

const tag = 'INCIDENT';
const key = StorageKeys.INCIDENT_DRAFT;

/** A report that somebody is writing. */
export interface Draft {
  detail: SentrelDraft;
  photos: Picture[];
  /** The camera or the library is open, which likes to end the application. */
  isAddingPhoto: boolean;
}

interface KeptDraft extends Draft {
  accountId: string;
  keptAt: number;
}

const readAccountId = (): string => currentStore.getState().sentReducer.accountId;

const isOwn = ({ accountId }: KeptDraft): boolean => accountId === readAccountId();

/** One for each of a person's accounts. Earlier releases kept one alone, and no list. */
const readKept = async (): Promise<KeptDraft[]> =>
  [(await readStoredJson<KeptDraft | KeptDraft[]>(key, secureStorage)) ?? []].flat();

const { run: inOrder } = createLock();

const change = (toNext: (kept: KeptDraft[]) => KeptDraft[]): Promise<boolean> =>
  inOrder(() =>
    attempt(tag, async () => {
      const next = toNext(await readKept());
      await (next.length > 0 ? secureStorage.set(key, JSON.stringify(next)) : secureStorage.remove(key));
    }),
  );

const keepText = (draft: Draft): Promise<boolean> => {
  const own: KeptDraft = { ...draft, accountId: readAccountId(), keptAt: Date.now() };
  return change((kept) => [...kept.filter(({ accountId }) => accountId !== own.accountId), own]);
};

/** Those of all reports that are kept, and of the open one, whose text the phone may have failed to write. */
const keepPhotos = (open: readonly Picture[] = []): Promise<boolean> =>
  inOrder(() =>
    attempt(tag, async () => {
      const photos = [...open, ...(await readKept()).flatMap((kept) => kept.photos)];
      await files.keep('draft', [...new Set(photos.map(({ uri }) => uri))]);
    }),
  );

/** Nobody looks at them any more. */
export const closePhotos = (photos: readonly Picture[]): Promise<boolean> =>
  attempt(tag, () => files.close(photos.map(({ uri }) => uri)));

/** It has arrived, was thrown away, or belongs to somebody who has left. */
export const forgetDraft = async (isGone: (draft: KeptDraft) => boolean): Promise<void> => {
  await change((kept) => kept.filter((draft) => !isGone(draft)));
  await keepPhotos();
};

/** Another report that was begun since stays. */
export const forgetReport = ({ id }: SentrelDraft): Promise<void> =>
  forgetDraft(({ detail }) => detail.id === id);

export const forgetOwnDraft = (): Promise<void> => forgetDraft(isOwn);

const findOwn = async (): Promise<KeptDraft | undefined> => (await inOrder(readKept)).find(isOwn);

/** What the signed-in person calls the report that they haven't finished. */
export const nameDraft = async (): Promise<string | undefined> => {
  const kept = await findOwn();
  return kept && (kept.detail.title ?? '');
};

const findPhoto = async (photo: Picture): Promise<Picture[]> => {
  const uri = await files.find(photo.uri);
  return uri ? [{ ...photo, uri }] : [];
};

/** What the person has begun to write, with the photos that are still there. */
export const findDraft = async (): Promise<KeptDraft | undefined> => {
  const kept = await findOwn();
  if (!kept) return undefined;
  const photos: Picture[] = [];
  // Ten that are deciphered at once may not fit into a phone's memory, and would count as gone.
  for (const photo of kept.photos) photos.push(...(await findPhoto(photo)));
  return { ...kept, photos };
};

/** After an absence longer than this, the application starts at home. */
const returnMs = 10 * Time.minute;

/** The report whose photo was being taken just now, when the phone ended the application. */
export const findInterruptedReport = async (): Promise<ScreenRoute | undefined> => {
  const kept = await findOwn();
  if (!kept?.isAddingPhoto || Date.now() - kept.keptAt > returnMs) return undefined;
  const { detail, isAddingPhoto } = kept;
  const photos = (await findDraft())?.photos;
  return { name: 'SentrelNewIncident', params: { detail, photos, isAddingPhoto } };
};

/** Keeps what is written as it is written, enciphered: the application can end at any moment. */
export const useKeptDraft = ({ detail, photos, isAddingPhoto }: Draft, hasData: boolean): void => {
  useEffect(
    () => void (hasData ? keepText({ detail, photos, isAddingPhoto }) : forgetReport(detail)),
    [hasData, detail, photos, isAddingPhoto],
  );
  useEffect(() => void keepPhotos(photos), [photos]);
};
