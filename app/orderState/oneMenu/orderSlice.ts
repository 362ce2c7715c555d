import { MODE_TYPE, type ModeType } from '#/orderState/orderTypes';

export const SET_MODE_TYPE = 'vexa/order/SET_MODE_TYPE';

export type OrderState = { modeType: ModeType | undefined };

const initialState: OrderState = { modeType: MODE_TYPE.COLLECT };

const setModeType = (modeType: ModeType | undefined) =>
  ({ type: SET_MODE_TYPE, modeType }) as const;

type OrderAction = ReturnType<typeof setModeType>;

function Order(state: OrderState = initialState, action: OrderAction): OrderState {
  return action.type === SET_MODE_TYPE ? { ...state, modeType: action.modeType } : state;
}

const getModeType = (state: { Order: OrderState }) => state.Order.modeType;

/** The order mode's part of the global store: its reducer, actions and selectors. */
export const orderSlice = {
  reducer: Order,
  initialState,
  setModeType,
  getModeType,
};
