import type { KeyValueStorage } from './types';

const DATABASE = 'workspace-app';
const STORE = 'texts';

let opening: Promise<IDBDatabase> | undefined;

const forget = () => {
  opening = undefined;
};

/** A failure to open is not kept, nor a database that the browser has closed: the next call tries again. */
function open(): Promise<IDBDatabase> {
  opening ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(DATABASE);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => {
      request.result.onclose = forget;
      resolve(request.result);
    };
    request.onerror = () => reject(request.error);
  }).catch((error) => {
    forget();
    throw error;
  });
  return opening;
}

/** Settles once the changes are stored, not when they are merely accepted: a full disk shows only then. */
async function run<Value>(mode: IDBTransactionMode, start: (texts: IDBObjectStore) => { result: Value }[]) {
  const database = await open();
  const transaction = database.transaction(STORE, mode);
  const requests = start(transaction.objectStore(STORE));
  const end = new AbortController();
  return new Promise<Value[]>((resolve, reject) => {
    transaction.oncomplete = () => resolve(requests.map(({ result }) => result));
    transaction.onabort = () => reject(transaction.error);
    // Of what was under way when it closed the database, the browser may say nothing more.
    database.addEventListener('close', () => reject(new Error('The database was closed.')), { signal: end.signal });
  }).finally(() => end.abort());
}

export const storage: KeyValueStorage = {
  getItems: (keys) => run<string | undefined>('readonly', (texts) => keys.map((key) => texts.get(key))),
  setItems: async (changes) => {
    await run<unknown>('readwrite', (texts) =>
      Object.entries(changes).map(([key, text]) => (text === undefined ? texts.delete(key) : texts.put(text, key))),
    );
  },
};
