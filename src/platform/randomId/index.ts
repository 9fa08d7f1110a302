import { randomUUID } from 'expo-crypto';

/** An id that no other device makes. */
export const createRandomId = (): string => randomUUID();
