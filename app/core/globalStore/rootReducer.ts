import { combineReducers } from 'redux';
import type { Action, Reducer } from 'redux';
import { persistReducer } from 'redux-persist';

import { basketSlice } from '#/basket/basketSlice';
import {
  getDefaultPersistConfig,
  getRootPersistConfig,
  mapTransformer,
} from '#/core/globalStore/persistConfig';
import type { RecordTransform } from '#/core/globalStore/persistConfig';
import { tabIndicatorsSlice } from '#/core/globalStore/tabIndicatorsSlice';
import { userSlice } from '#/core/member/userSlice';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import { orderSlice } from '#/orderState/oneMenu/orderSlice';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { v10MenuSlice } from '#/orderState/oneMenu/v10MenuSlice';

/** A slice that is stored in its own record. */
function kept<State extends object, Act extends Action>(
  key: string,
  reducer: Reducer<State, Act>,
  transforms?: RecordTransform[],
) {
  return persistReducer(getDefaultPersistConfig<State>(key, transforms), reducer);
}

const slices = combineReducers({
  Menu: kept('Menu', menuSlice.reducer),
  Basket: basketSlice.reducer,
  Restaurants: kept('Restaurants', restaurantsSlice.reducer, [
    mapTransformer({ whitelist: ['list'] }),
  ]),
  User: kept('User', userSlice.reducer),
  Order: orderSlice.reducer,
  Restaurant: kept('Restaurant', v10MenuSlice.reducer),
  TabIndicators: tabIndicatorsSlice.reducer,
});

type SlicesState = ReturnType<typeof slices>;
type SlicesAction = Parameters<typeof slices>[1];

// Called through a function of its own, since the two libraries type an initial state differently.
export const rootReducer = persistReducer<SlicesState, SlicesAction>(
  getRootPersistConfig(),
  (state, action) => slices(state, action),
);
