/** The native modules that a test machine lacks, as memory. Everything above them is the real code. */
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-secure-store', () => {
  const values = new Map<string, string>();
  return {
    getItemAsync: (key: string) => Promise.resolve(values.get(key) ?? null),
    setItemAsync: (key: string, value: string) => Promise.resolve(void values.set(key, value)),
    deleteItemAsync: (key: string) => Promise.resolve(void values.delete(key)),
  };
});

// These look for their native halves as soon as they are read.
jest.mock('expo-notifications', () => ({}));
jest.mock('expo-intent-launcher', () => ({}));
jest.mock('react-native-background-fetch', () => ({ finish: () => undefined }));
jest.mock('react-native-blob-util', () => ({}));
jest.mock('@preeternal/react-native-cookie-manager', () => ({}));
