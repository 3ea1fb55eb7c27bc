import type { StoreVersion } from './applicationInfo.types';

const page = 'https://play.google.com/store/apps/details?hl=en&id=';

// The store has no interface for this: its page carries the version as [[["5.1.1"]] and, beside the text
// of the day, the seconds of the last release: ["Dec 4, 2025",[1764806400,0]].
const versionPattern = /\[\[\["(\d+(?:\.\d+)+)"\]\]/;
const releasePattern = /\["[A-Z][a-z]{2} \d{1,2}, \d{4}",\[(\d{9,10}),\d+\]\]/g;

/** Of all days on the page the last release is the latest: the first release and the reviews are older. */
const newestRelease = (text: string): string | undefined => {
  const seconds = [...text.matchAll(releasePattern)].map((match) => Number(match[1]));
  return seconds.length > 0 ? new Date(Math.max(...seconds) * 1000).toISOString() : undefined;
};

export const readStorePage = (text: string): StoreVersion => {
  const version = versionPattern.exec(text)?.[1];
  if (version === undefined) throw new Error('The store page names no version');
  return { version, currentVersionReleaseDate: newestRelease(text) };
};

export const lookUpStoreVersion = async (identifier: string): Promise<StoreVersion> => {
  const reply = await fetch(page + encodeURIComponent(identifier));
  if (!reply.ok) throw new Error(`The store answered ${reply.status}`);
  return readStorePage(await reply.text());
};
