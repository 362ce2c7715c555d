import { logError } from '#/core/logging/logger';
import type { AsyncTextStorage } from '#/core/platform/storage/textStorage';

/** The kinds of encrypted items in the browser's database. */
type Kind = 'secureItems' | 'recordFiles';

type SealedText = { nonce: Uint8Array<ArrayBuffer>; bytes: ArrayBuffer };

const DATABASE = 'vault';
const KEYS = 'keys';
const KEY_NAME = 'vault';
const NONCE_LENGTH = 12;

function settled<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open(DATABASE, 1);
  request.onupgradeneeded = () => {
    const kinds: Kind[] = ['secureItems', 'recordFiles'];
    [KEYS, ...kinds].forEach((name) => request.result.createObjectStore(name));
  };
  return settled(request);
}

/** The key that encrypts all items. The browser uses it for this origin, but never reveals it. */
async function obtainKey(database: IDBDatabase): Promise<CryptoKey> {
  const candidate = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Reads and writes in one transaction, so that two tabs that open together get the same key.
  const keys = database.transaction(KEYS, 'readwrite').objectStore(KEYS);
  const existing: unknown = await settled(keys.get(KEY_NAME));
  if (existing instanceof CryptoKey) return existing;
  await settled(keys.put(candidate, KEY_NAME));
  return candidate;
}

type Vault = { database: IDBDatabase; key: CryptoKey };

/** Null if the page can't encrypt or store; its items are then lost when the page closes. */
let vault: Promise<Vault | null> | undefined;

async function openVault(): Promise<Vault> {
  if (!crypto.subtle) throw new Error('Without https the browser keeps no encrypted items');
  const database = await openDatabase();
  // Browsers may close the connection of a page in the background.
  database.onclose = () => {
    vault = undefined;
  };
  return { database, key: await obtainKey(database) };
}

function obtainVault(): Promise<Vault | null> {
  vault ??= openVault().catch((error: unknown) => {
    logError(error);
    return null;
  });
  return vault;
}

/**
 * Whether nothing was ever stored here. This spares the first start from creating the vault, which
 * takes a tenth of a second.
 */
async function isEmpty(): Promise<boolean> {
  if (vault) return false;
  const databases = await indexedDB.databases();
  return !vault && databases.every(({ name }) => name !== DATABASE);
}

/** False if the browser can't tell, and then the vault is opened. */
const isSurelyEmpty = () => isEmpty().catch(() => false);

async function seal(text: string, key: CryptoKey): Promise<SealedText> {
  const nonce = crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));
  const bytes = await crypto.subtle.encrypt(
    { name: 'AES-GCM', iv: nonce },
    key,
    new TextEncoder().encode(text),
  );
  return { nonce, bytes };
}

/** The decrypted text; null if it is damaged or has another key, as it will never be readable. */
async function unseal({ nonce, bytes }: SealedText, key: CryptoKey): Promise<string | null> {
  try {
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: nonce }, key, bytes);
    return new TextDecoder().decode(text);
  } catch (error) {
    logError(error);
    return null;
  }
}

/** Storage for texts of one kind, encrypted with a key that can't be read out. */
export function vaultStorage(kind: Kind): AsyncTextStorage {
  const memory = new Map<string, string>();
  const lastChanges = new Map<string, Promise<void>>();

  /**
   * Runs the changes of an item one after the other. Otherwise a long text, which takes longer to
   * encrypt, could replace a newer one.
   */
  const inTurn = (name: string, call: () => Promise<void>): Promise<void> => {
    const turn = (lastChanges.get(name) ?? Promise.resolve()).then(call, call);
    lastChanges.set(name, turn);
    return turn;
  };

  const change = (database: IDBDatabase, action: (items: IDBObjectStore) => void) =>
    new Promise<void>((resolve, reject) => {
      const transaction = database.transaction(kind, 'readwrite');
      transaction.oncomplete = () => resolve();
      transaction.onabort = () => reject(transaction.error);
      action(transaction.objectStore(kind));
      // Without waiting for its answers, so that it counts even if the page closes now.
      transaction.commit();
    });

  return {
    async getItem(name) {
      await lastChanges.get(name)?.catch(() => {});
      if (await isSurelyEmpty()) return null;
      const opened = await obtainVault();
      if (!opened) return memory.get(name) ?? null;
      const items = opened.database.transaction(kind).objectStore(kind);
      const sealed: SealedText | undefined = await settled(items.get(name));
      return sealed ? unseal(sealed, opened.key) : null;
    },

    setItem: (name, text) =>
      inTurn(name, async () => {
        const opened = await obtainVault();
        if (!opened) {
          memory.set(name, text);
          return;
        }
        const sealed = await seal(text, opened.key);
        await change(opened.database, (items) => items.put(sealed, name));
      }),

    removeItem: (name) =>
      inTurn(name, async () => {
        if (await isSurelyEmpty()) return;
        const opened = await obtainVault();
        if (!opened) memory.delete(name);
        else await change(opened.database, (items) => items.delete(name));
      }),
  };
}
