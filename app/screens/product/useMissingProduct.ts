import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ProductModel } from '#/menu/product/useMenuItem';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Leaves the page of a product that the menu doesn't have, or not at a price, and says so. */
export function useMissingProduct({ isReady, product }: ProductModel) {
  const { goBack, navigate } = useNavigation();
  const { displayAlert } = useAlert();

  const leave = useEffectEvent(() => {
    displayAlert(ALERT_TYPE.ERROR_V2, {
      header: localizeString('global.noProductTitle'),
      message: localizeString('global.noProductBody'),
      buttonText: localizeString('global.noProductButton'),
      onCloseCallback: () => navigate(ScreenNames.tabHome),
    });
    goBack();
  });
  const isForSale = product?.isReward || product?.getBasePrice() !== undefined;
  const isMissing = isReady && !isForSale;
  useEffect(() => {
    if (isMissing) leave();
  }, [isMissing]);
}
