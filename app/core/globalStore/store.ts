import { legacy_createStore as createStore } from 'redux';
import { persistStore } from 'redux-persist';

import { rootReducer } from '#/core/globalStore/rootReducer';

/** The global store. The stored state arrives a moment after its creation. */
export const store = createStore(rootReducer);

/** Tells when the stored state has been restored. */
export const persistor = persistStore(store);

export type RootState = ReturnType<typeof store.getState>;
export type AppDispatch = typeof store.dispatch;
