import { EnvUtils } from '#/core/config/EnvUtils';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';

// Both flags are kept for others who read the phone's storage. Nothing in this app depends on them.

type Flag = 'isFirstTimeARestaurantIsSelected' | 'isUnavailableModalShown';

const keyOf = (flag: Flag) => EnvUtils.getEnvParamOrThrow(`constants.${flag}`);

const setDone = (flag: Flag) => keyValueStorage.setItem(keyOf(flag), JSON.stringify(false));

const isPending = async (flag: Flag) =>
  (await keyValueStorage.getItem(keyOf(flag))) !== JSON.stringify(false);

/** Whether the customer still has to be led through the first steps after choosing a restaurant. */
export const getIsUserFirstRestaurantSelection = () =>
  isPending('isFirstTimeARestaurantIsSelected');

export const setIsUserFirstRestaurantSelection = () => setDone('isFirstTimeARestaurantIsSelected');

/** Whether the notice that nothing can be ordered by phone is still to come, despite the name. */
export const getIsUnavailableModalShown = () => isPending('isUnavailableModalShown');

export const setIsUnavailableModalShown = () => setDone('isUnavailableModalShown');

/** Makes both due once more, as each choice of a restaurant does. */
export async function resetUserRestaurantSelection() {
  await keyValueStorage.removeItem(keyOf('isFirstTimeARestaurantIsSelected'));
  await keyValueStorage.removeItem(keyOf('isUnavailableModalShown'));
}
