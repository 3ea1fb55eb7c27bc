/** For tests: what a test machine has no native code for. Import it before anything else. */
jest.mock('../platform/backgroundTasks', () => ({ backgroundTasks: { stop: () => Promise.resolve() } }));
jest.mock('../platform/deviceSettings', () => ({ deviceSettings: {} }));
jest.mock('../platform/localNotifications', () => ({ localNotifications: {} }));
jest.mock('../platform/cookies', () => ({ cookies: { clearAll: jest.fn(() => Promise.resolve()) } }));

export {};
