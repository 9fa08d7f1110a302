import { getRandomBytes } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, type MMKV } from 'react-native-mmkv';
import type { KeyValueStorage } from './types';

const KEY_NAME = 'storage-key';
const KEY_LENGTH = 32;

let openedStorage: Promise<MMKV> | undefined;

/** Opens the encrypted storage once. After an error, the next call retries. */
function openStorage(): Promise<MMKV> {
  openedStorage ??= getEncryptionKey()
    .then((encryptionKey) => createMMKV({ id: 'app', encryptionKey, encryptionType: 'AES-256' }))
    .catch((error) => {
      openedStorage = undefined;
      throw error;
    });
  return openedStorage;
}

/** Returns the encryption key from the system's key store, so that copied files and backups are unreadable. */
async function getEncryptionKey(): Promise<string> {
  const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
  const storedKey = await SecureStore.getItemAsync(KEY_NAME, options);
  if (storedKey) return storedKey;
  const bytes = Array.from(getRandomBytes(KEY_LENGTH), (byte) => KEY_CHARACTERS[byte % KEY_CHARACTERS.length]);
  const key = bytes.join('');
  await SecureStore.setItemAsync(KEY_NAME, key, options);
  return key;
}

/** 64 characters: a divisor of 256, so that all are equally likely. */
const KEY_CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

export const storage: KeyValueStorage = {
  getItems: async (keys) => {
    const texts = await openStorage();
    return keys.map((key) => texts.getString(key));
  },
  // Atomic, because no other JavaScript runs between these synchronous calls.
  setItems: async (changes) => {
    const texts = await openStorage();
    for (const [key, text] of Object.entries(changes)) {
      if (text === undefined) texts.remove(key);
      else texts.set(key, text);
    }
  },
};
