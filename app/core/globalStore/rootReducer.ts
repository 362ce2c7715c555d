import { combineReducers } from 'redux';
import type { Action, Reducer } from 'redux';
import { persistReducer } from 'redux-persist';

import { Basket } from '#/basket/basketSlice';
import {
  getDefaultPersistConfig,
  getRootPersistConfig,
  mapTransformer,
} from '#/core/globalStore/persistConfig';
import type { RecordTransform } from '#/core/globalStore/persistConfig';
import { TabIndicators } from '#/core/globalStore/tabIndicatorsSlice';
import { User } from '#/core/member/userSlice';
import { Menu } from '#/orderState/oneMenu/menuSlice';
import { Order } from '#/orderState/oneMenu/orderSlice';
import { Restaurants } from '#/orderState/oneMenu/restaurantsSlice';
import { Restaurant } from '#/orderState/oneMenu/v10MenuSlice';

/** A slice that is stored in its own record. */
function kept<State extends object, Act extends Action>(
  key: string,
  reducer: Reducer<State, Act>,
  transforms?: RecordTransform[],
) {
  return persistReducer(getDefaultPersistConfig<State>(key, transforms), reducer);
}

const slices = combineReducers({
  Menu: kept('Menu', Menu),
  Basket,
  Restaurants: kept('Restaurants', Restaurants, [mapTransformer({ whitelist: ['list'] })]),
  User: kept('User', User),
  Order,
  Restaurant: kept('Restaurant', Restaurant),
  TabIndicators,
});

type SlicesState = ReturnType<typeof slices>;
type SlicesAction = Parameters<typeof slices>[1];

// Called through a function of its own, since the two libraries type an initial state differently.
export const rootReducer = persistReducer<SlicesState, SlicesAction>(
  getRootPersistConfig(),
  (state, action) => slices(state, action),
);
