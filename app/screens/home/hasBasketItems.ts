import { store } from '#/core/globalStore/store';

/** For presses: following the basket would draw the screen anew at each of its changes. */
export const hasBasketItems = () => store.getState().Basket.items.size > 0;
