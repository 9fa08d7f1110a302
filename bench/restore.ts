import { createStore } from '@/data/store/createStore';
import { STORED_VERSION } from '@/data/store/migrations';
import { startPersistor } from '@/data/store/persistor';
import { createSampleData } from '../server/data/sampleData';
import { compare, type Measurement, time } from './compare';

const SIZE = 5_000_000;

export const restore: Measurement = {
  title: 'Restore of a stored state of 5 MB, against parsing the same JSON',
  run: () => {
    const text = createStoredState();
    const storage = { getItem: async () => text, setItem: async () => {}, removeItem: async () => {} };
    return compare(
      () => time(() => startPersistor(createStore(), storage)),
      () => time(() => JSON.parse(text)),
    );
  },
};

function createStoredState(): string {
  const sampleUsers = createSampleData().accounts.map(({ user }) => user);
  const count = Math.ceil((SIZE / JSON.stringify(sampleUsers).length) * sampleUsers.length);
  const users = Array.from({ length: count }, (_, index) => ({
    ...sampleUsers[index % sampleUsers.length],
    id: `user-${index}`,
  }));
  return JSON.stringify({ _persist: { version: STORED_VERSION }, usersReducers: { users } });
}
