import { MODE_TYPE, type ModeType } from '#/orderState/orderTypes';

export const SET_MODE_TYPE = 'vexa/order/SET_MODE_TYPE';

export type OrderState = { modeType: ModeType | undefined };

export const initialState: OrderState = { modeType: MODE_TYPE.COLLECT };

export const setModeType = (modeType: ModeType | undefined) =>
  ({ type: SET_MODE_TYPE, modeType }) as const;

export type OrderAction = ReturnType<typeof setModeType>;

export function Order(state: OrderState = initialState, action: OrderAction): OrderState {
  return action.type === SET_MODE_TYPE ? { ...state, modeType: action.modeType } : state;
}

export const getModeType = (state: { Order: OrderState }) => state.Order.modeType;
