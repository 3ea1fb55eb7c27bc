import { phone } from './phone';

/** What lay on the phone at one moment. */
export interface Cut {
  /** The entry that was written last. */
  after: string;
  storage: [string, string][];
  secrets: [string, string][];
}

const take = (after: string): Cut => ({
  after,
  storage: [...phone.storage],
  secrets: [...phone.secrets],
});

const textOf = ({ storage, secrets }: Cut): string => JSON.stringify([storage, secrets]);

/** Notes what lies on the phone before `work`, and after each write of it. Entries written at once are one write. */
export const recordCuts = async (work: () => Promise<unknown>): Promise<Cut[]> => {
  const cuts = [take('nothing')];
  const note = (key: string): void =>
    queueMicrotask(() => {
      const cut = take(key);
      if (textOf(cut) !== textOf(cuts.at(-1) as Cut)) cuts.push(cut);
    });
  const watched = [phone.storage, phone.secrets].flatMap((entries) => [
    jest.spyOn(entries, 'set').mockImplementation((key, value) => {
      note(key);
      return Map.prototype.set.call(entries, key, value) as typeof entries;
    }),
    jest.spyOn(entries, 'delete').mockImplementation((key) => {
      note(key);
      return Map.prototype.delete.call(entries, key);
    }),
  ]);
  await work();
  watched.forEach((spy) => spy.mockRestore());
  return cuts;
};

/** The application has ended at that moment. */
export const goBackTo = ({ storage, secrets }: Cut): void => {
  phone.storage.clear();
  phone.secrets.clear();
  storage.forEach(([key, value]) => phone.storage.set(key, value));
  secrets.forEach(([key, value]) => phone.secrets.set(key, value));
};
