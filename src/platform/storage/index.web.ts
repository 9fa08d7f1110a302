import type { KeyValueStorage } from './types';

const DATABASE = 'workspace-app';
const STORE = 'texts';

let opening: Promise<IDBDatabase> | undefined;

/** A failure to open is not kept: the next call tries again. */
function open(): Promise<IDBDatabase> {
  opening ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(DATABASE);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  }).catch((error) => {
    opening = undefined;
    throw error;
  });
  return opening;
}

/** Settles once the change is stored, not when it is merely accepted: a full disk shows only then. */
async function run<Value>(mode: IDBTransactionMode, start: (texts: IDBObjectStore) => IDBRequest<Value>) {
  const transaction = (await open()).transaction(STORE, mode);
  const request = start(transaction.objectStore(STORE));
  return new Promise<Value>((resolve, reject) => {
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
  });
}

export const storage: KeyValueStorage = {
  getItem: (key) => run<string | undefined>('readonly', (texts) => texts.get(key)),
  setItem: async (key, value) => {
    await run('readwrite', (texts) => texts.put(value, key));
  },
  removeItem: (key) => run('readwrite', (texts) => texts.delete(key)),
};
