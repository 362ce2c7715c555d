import { store } from '#/core/globalStore/store';

/** For presses: a screen that follows the basket would be drawn anew with each change of it. */
export const hasBasketItems = () => store.getState().Basket.items.size > 0;
