import { isRecord } from '#/core/records/isRecord';
import { validRecords } from '#/core/records/validRecords';
import { hasCountry, readStoredRestaurant } from '#/restaurants/readRestaurants';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

export const ADD_RECENT_RESTAURANT = 'vexa/restaurant/RECENT_ADD';
export const REMOVE_RECENT_RESTAURANT = 'vexa/restaurant/RECENT_REMOVE';
export const SET_ACTIVE_RESTAURANT = 'vexa/restaurant/SET_ACTIVE';
export const SET_RESTAURANTS = 'vexa/restaurant/SET_ALL';

export type RestaurantsState = {
  /** Oldest first. */
  recent: RestaurantRecord[];
  /** Empty until a restaurant is chosen. */
  active: Partial<RestaurantRecord>;
  /** By refid. */
  list: Map<string, RestaurantRecord>;
};

const initialState: RestaurantsState = { recent: [], active: {}, list: new Map() };

const addRestaurant = (restaurant: RestaurantRecord) =>
  ({ type: ADD_RECENT_RESTAURANT, restaurant }) as const;

const removeRestaurant = (restaurant: RestaurantRecord) =>
  ({ type: REMOVE_RECENT_RESTAURANT, restaurant }) as const;

const setActiveRestaurant = (restaurant: RestaurantRecord) =>
  ({ type: SET_ACTIVE_RESTAURANT, restaurant }) as const;

const setRestaurants = (restaurants: Map<string, RestaurantRecord>) =>
  ({ type: SET_RESTAURANTS, restaurants }) as const;

type RestaurantsAction = ReturnType<
  | typeof addRestaurant
  | typeof removeRestaurant
  | typeof setActiveRestaurant
  | typeof setRestaurants
>;

function Restaurants(
  state: RestaurantsState = initialState,
  action: RestaurantsAction,
): RestaurantsState {
  switch (action.type) {
    case ADD_RECENT_RESTAURANT:
      return state.recent.some(({ name }) => name === action.restaurant.name)
        ? state
        : { ...state, recent: [...state.recent, action.restaurant] };
    case REMOVE_RECENT_RESTAURANT:
      return {
        ...state,
        recent: state.recent.filter(({ name }) => name !== action.restaurant.name),
      };
    case SET_ACTIVE_RESTAURANT:
      return { ...state, active: action.restaurant };
    case SET_RESTAURANTS:
      return { ...state, list: action.restaurants };
    default:
      return state;
  }
}

const restore = ({ recent, active, list }: RestaurantsState): RestaurantsState => ({
  recent: validRecords('recent restaurants', recent).map(readStoredRestaurant),
  active: readStoredRestaurant(active),
  list: new Map([...list].filter(([, listed]) => isRecord(listed) && hasCountry(listed))),
});

type WithRestaurants = { Restaurants: RestaurantsState };

const getActiveRestaurant = (state: WithRestaurants) => state.Restaurants.active;
const getRestaurants = (state: WithRestaurants) => state.Restaurants.list;
/** Newest first. */
const getRecentRestaurant = (state: WithRestaurants) => [...state.Restaurants.recent].reverse();

/** The restaurants' part of the global store: its reducer, actions and selectors. */
export const restaurantsSlice = {
  reducer: Restaurants,
  initialState,
  /** Checks the stored state. */
  restore,
  addRestaurant,
  removeRestaurant,
  setActiveRestaurant,
  setRestaurants,
  getActiveRestaurant,
  getRestaurants,
  getRecentRestaurant,
};
