import { logError } from '#/core/logging/logger';
import type { AsyncTextStorage } from '#/core/platform/storage/textStorage';
import { withTimeLimit } from '#/core/time/withTimeLimit';

/** The kinds of encrypted items in the browser's database. */
type Kind = 'secureItems' | 'recordFiles';

type SealedText = { nonce: Uint8Array<ArrayBuffer>; bytes: ArrayBuffer };

const DATABASE = 'vault';
const KEYS = 'keys';
const KEY_NAME = 'vault';
const NONCE_LENGTH = 12;

/**
 * In ms. Safari doesn't open the database while it keeps a page, for the way back, that was left
 * during its creation.
 */
const OPENING_TIME = 5000;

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
let openingEnd = 0;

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
  if (!vault) {
    openingEnd = performance.now() + OPENING_TIME;
    vault = openVault().catch((error: unknown) => {
      logError(error);
      return null;
    });
  }
  return vault;
}

/** Rejects while the browser takes too long to open the vault, as it may hold what is asked for. */
function obtainVaultInTime(): Promise<Vault | null> {
  const opened = obtainVault();
  return withTimeLimit(opened, openingEnd - performance.now());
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
  /** What can't be stored, or not yet; null for what was removed. */
  const memory = new Map<string, string | null>();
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

  const write = (database: IDBDatabase, action: (items: IDBObjectStore) => void) =>
    new Promise<void>((resolve, reject) => {
      const transaction = database.transaction(kind, 'readwrite');
      transaction.oncomplete = () => resolve();
      transaction.onabort = () => reject(transaction.error);
      action(transaction.objectStore(kind));
      // Without waiting for its answers, so that it counts even if the page closes now.
      transaction.commit();
    });

  async function change(name: string, text: string | null) {
    const opened = await obtainVaultInTime().catch(() => null);
    if (!opened) {
      memory.set(name, text);
      storeLater(name).catch(logError);
      return;
    }
    const sealed = text === null ? null : await seal(text, opened.key);
    await write(opened.database, (items) => {
      if (sealed) items.put(sealed, name);
      else items.delete(name);
    });
    memory.delete(name);
  }

  /** Stores the item's last change if the vault opens after all. */
  async function storeLater(name: string) {
    if (!(await obtainVault())) return;
    await inTurn(name, async () => {
      const text = memory.get(name);
      if (text !== undefined) await change(name, text);
    });
  }

  return {
    async getItem(name) {
      await lastChanges.get(name)?.catch(() => {});
      const text = memory.get(name);
      if (text !== undefined) return text;
      if (await isSurelyEmpty()) return null;
      const opened = await obtainVaultInTime();
      if (!opened) return null;
      const items = opened.database.transaction(kind).objectStore(kind);
      const sealed: SealedText | undefined = await settled(items.get(name));
      return sealed ? unseal(sealed, opened.key) : null;
    },

    setItem: (name, text) => inTurn(name, () => change(name, text)),

    removeItem: (name) =>
      inTurn(name, async () => {
        if (!(await isSurelyEmpty())) await change(name, null);
      }),
  };
}
