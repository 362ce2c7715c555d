import type * as Crypto from 'crypto';

/**
 * Storage of a device for tests, at the edge of the native modules. It outlives
 * `jest.resetModules()`, so a test can restart the app over what it stored.
 */
const mockFiles = new Map<string, Map<string, string>>();
const mockSecureItems = new Map<string, string>();
let mockItems: unknown;

jest.mock('react-native-mmkv', () => ({
  createMMKV: ({ id }: { id: string }) => {
    const file = mockFiles.get(id) ?? new Map<string, string>();
    mockFiles.set(id, file);
    return {
      getString: (key: string) => file.get(key),
      set: (key: string, text: string) => void file.set(key, text),
      remove: (key: string) => file.delete(key),
    };
  },
  deleteMMKV: (id: string) => mockFiles.delete(id),
}));

jest.mock('@react-native-async-storage/async-storage', () => {
  if (mockItems) return mockItems;
  const items = jest.requireActual(
    '@react-native-async-storage/async-storage/jest/async-storage-mock',
  );
  // Android writes long texts, but can't read them back.
  const getItem = async (key: string) => {
    const text: string | null = await items.getItem(key);
    if (text && text.length > 2_000_000) throw new Error('Row too big to fit into CursorWindow');
    return text;
  };
  mockItems = { ...items, getItem };
  return mockItems;
});

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockSecureItems.get(key) ?? null,
  setItemAsync: async (key: string, text: string) => void mockSecureItems.set(key, text),
  deleteItemAsync: async (key: string) => void mockSecureItems.delete(key),
}));

// React asks for the time at each view, and the preset's mock keeps every answer.
performance.now = Date.now;

// Node has these and phones don't: whoever relies on them must fail here, too.
const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
const missing: [object, string][] = [
  [globalThis, 'crypto FinalizationRegistry'],
  [Array, 'fromAsync'],
  [Array.prototype, 'toSorted'],
  [Object, 'groupBy'],
  [Map, 'groupBy'],
  [iterators, 'drop every filter find flatMap forEach map reduce some take toArray'],
  [Intl, 'DisplayNames ListFormat Locale PluralRules RelativeTimeFormat Segmenter'],
];
for (const [owner, names] of missing) {
  names.split(' ').forEach((name) => Reflect.deleteProperty(owner, name));
}

jest.mock('expo-crypto', () => {
  const { getRandomValues, randomBytes, randomUUID } = jest.requireActual<typeof Crypto>('crypto');
  return {
    getRandomValues: (array: Uint8Array) => getRandomValues(array),
    getRandomBytes: (length: number) => new Uint8Array(randomBytes(length)),
    randomUUID: () => randomUUID(),
  };
});

// Tests must not reach the services that `npm start` runs: nobody answers here.
process.env.SANDBOX_ORIGIN = 'http://localhost:1';

// The build settings, which a real build carries inside.
jest.mock('expo-constants', () => {
  const constants = jest.requireActual('expo-constants');
  const { default: expoConfig } = jest.requireActual('../app.config');
  return { ...constants, __esModule: true, default: { ...constants.default, expoConfig } };
});

// A version that is no number would ask for an update; without one, the build settings' is taken.
jest.mock('expo-application', () => ({
  ...jest.requireActual('expo-application'),
  nativeApplicationVersion: null,
}));

jest.mock('react-native-worklets', () =>
  jest.requireActual('react-native-worklets/lib/module/mock'),
);

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

jest.mock('#/core/platform/views/Video', () => ({ Video: 'Video' }));

jest.mock('#/core/platform/map/MapView', () => jest.requireActual('./fakeMap'));
jest.mock('#/core/platform/map/MapMarker', () => jest.requireActual('./fakeMap'));

jest.mock('@gorhom/bottom-sheet', () => ({
  __esModule: true,
  ...jest.requireActual('@gorhom/bottom-sheet/mock'),
}));

jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock'),
);

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

jest.requireActual('react-native-gesture-handler/jestSetup');

// The same source as on phones: what the package offers to Node complains about its own gestures.
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () =>
  jest.requireActual('react-native-gesture-handler/src/components/ReanimatedSwipeable'),
);

// A screen may take long on a busy machine, or when it is the first to need the app's code.
jest.mock('@testing-library/react-native/build/config', () => {
  const config = jest.requireActual('@testing-library/react-native/build/config');
  config.configure({ asyncUtilTimeout: 60_000 });
  return config;
});
