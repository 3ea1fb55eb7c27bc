const prefix = 'phone:';

/** What the simulated phone itself remembers, beside the application's own storage. */
export const stored = <T>(key: string, fallback: T) => ({
  read: (): T => {
    const text = localStorage.getItem(prefix + key);
    return text === null ? fallback : (JSON.parse(text) as T);
  },
  write: (value: T): void => localStorage.setItem(prefix + key, JSON.stringify(value)),
});
