import { combineReducers } from 'redux';
import type { Action, Reducer } from 'redux';
import { persistReducer } from 'redux-persist';

import { basketSlice } from '#/basket/basketSlice';
import {
  getDefaultPersistConfig,
  getRootPersistConfig,
  mapTransformer,
} from '#/core/globalStore/persistConfig';
import type { RecordTransform, Restore } from '#/core/globalStore/persistConfig';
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
  restore?: Restore<State>,
  transforms?: RecordTransform[],
) {
  return persistReducer(getDefaultPersistConfig<State>(key, restore, transforms), reducer);
}

const slices = combineReducers({
  Menu: kept('Menu', menuSlice.reducer, menuSlice.restore),
  Basket: basketSlice.reducer,
  Restaurants: kept('Restaurants', restaurantsSlice.reducer, restaurantsSlice.restore, [
    mapTransformer({ whitelist: ['list'] }),
  ]),
  User: kept('User', userSlice.reducer),
  Order: orderSlice.reducer,
  Restaurant: kept('Restaurant', v10MenuSlice.reducer, v10MenuSlice.restore),
  TabIndicators: tabIndicatorsSlice.reducer,
});

type SlicesState = ReturnType<typeof slices>;
type SlicesAction = Parameters<typeof slices>[1];

// Called through a function of its own, since the two libraries type an initial state differently.
export const rootReducer = persistReducer<SlicesState, SlicesAction>(
  getRootPersistConfig({ Menu: menuSlice.restore, Restaurant: v10MenuSlice.restore }),
  (state, action) => slices(state, action),
);
