import { CHAT_MESSAGE_RECEIVED } from '@/data/store/actions/chats';
import { createStore } from '@/data/store/createStore';
import { STORED_VERSION } from '@/data/store/migrations';
import { startPersistor } from '@/data/store/persistor';
import { createSampleData } from '../server/data/sampleData';
import { compareDurations, type Measurement, measureDuration } from './compareDurations';

const STORED_SIZE = 5_000_000;

export const storedStateRestoring: Measurement = {
  title: 'Restore of a stored state of 5 MB, against parsing the same JSON',
  run: () => {
    const { storage, users } = createStorage();
    return compareDurations(
      () => measureDuration(() => startPersistor(createStore(), storage)),
      () => measureDuration(() => JSON.parse(users)),
    );
  },
};

export const messageSaving: Measurement = {
  title: 'Characters stored for a new chat message, with 5 MB of stored state, compared with its own length',
  aim: 100,
  run: async () => {
    const { storage, getWrittenLength } = createStorage();
    const { chatMessages } = createSampleData();
    const store = createStore();
    const persistor = await startPersistor(store, storage);
    const receive = (message: object) => store.dispatch(CHAT_MESSAGE_RECEIVED({ message: message as never }));
    for (const message of chatMessages) receive(message);
    await persistor.flush();

    const lengthBefore = getWrittenLength();
    const message = { ...chatMessages[0], id: 'new' };
    receive(message);
    await persistor.flush();
    return (getWrittenLength() - lengthBefore) / JSON.stringify(message).length;
  },
};

function createStorage() {
  const sampleUsers = createSampleData().accounts.map(({ user }) => user);
  const count = Math.ceil((STORED_SIZE / JSON.stringify(sampleUsers).length) * sampleUsers.length);
  const users = JSON.stringify({
    users: Array.from({ length: count }, (_, index) => ({
      ...sampleUsers[index % sampleUsers.length],
      id: `user-${index}`,
    })),
  });
  const texts = new Map([['state/usersReducers', STORED_VERSION + users]]);
  let writtenLength = 0;
  const storage = {
    getItems: async (keys: string[]) => keys.map((key) => texts.get(key)),
    setItems: async (changes: Record<string, string | undefined>) => {
      for (const text of Object.values(changes)) writtenLength += text?.length ?? 0;
    },
  };
  return { storage, users, getWrittenLength: () => writtenLength };
}
