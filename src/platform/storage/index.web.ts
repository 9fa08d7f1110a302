import type { KeyValueStorage } from './types';

const DATABASE = 'workspace-app';
const STORE = 'texts';

let openedDatabase: Promise<IDBDatabase> | undefined;

const discardConnection = () => {
  openedDatabase = undefined;
};

/** Opens the database once. After an error, or if the browser has closed it, the next call retries. */
function openDatabase(): Promise<IDBDatabase> {
  openedDatabase ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(DATABASE);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => {
      request.result.onclose = discardConnection;
      resolve(request.result);
    };
    request.onerror = () => reject(request.error);
  }).catch((error) => {
    discardConnection();
    throw error;
  });
  return openedDatabase;
}

/** Resolves when the transaction has completed, because a full disk only causes an error then. */
async function runTransaction<Value>(mode: IDBTransactionMode, start: (texts: IDBObjectStore) => { result: Value }[]) {
  const database = await openDatabase();
  const transaction = database.transaction(STORE, mode);
  const requests = start(transaction.objectStore(STORE));
  // Otherwise, the browser waits until the page has handled all results, and discards the changes if it closes first.
  transaction.commit();
  const end = new AbortController();
  return new Promise<Value[]>((resolve, reject) => {
    transaction.oncomplete = () => resolve(requests.map(({ result }) => result));
    transaction.onabort = () => reject(transaction.error);
    // The browser may fire no event for a transaction during which it closes the database.
    database.addEventListener('close', () => reject(new Error('The database was closed.')), { signal: end.signal });
  }).finally(() => end.abort());
}

export const storage: KeyValueStorage = {
  getItems: (keys) => runTransaction<string | undefined>('readonly', (texts) => keys.map((key) => texts.get(key))),
  setItems: async (changes) => {
    await runTransaction<unknown>('readwrite', (texts) =>
      Object.entries(changes).map(([key, text]) => (text === undefined ? texts.delete(key) : texts.put(text, key))),
    );
  },
};
