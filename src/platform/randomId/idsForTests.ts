/** Mocks `expo-crypto`, whose native module is missing in tests. */
jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }));
