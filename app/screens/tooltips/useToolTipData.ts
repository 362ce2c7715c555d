import { FeeType } from '#/basket/totals/feeTypes';
import type { FeeTypeName } from '#/basket/totals/feeTypes';
import { useConfig } from '#/core/config/ConfigProvider';
import type { Config } from '#/core/config/ConfigProvider';
import type { DisplayPrice } from '#/core/market/displayPrice';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizePriceText } from '#/core/texts/localizePriceText';
import { localizeString } from '#/core/texts/localizeString';

type TooltipInput = { id: FeeTypeName; title: string; message: string };

/** Such as "{0}", which stands for the first of the settings below. */
const placeholder = /{(\d+)}/g;

/** Explains the small order fee; without settings for its tiers, leaves their paragraph out. */
function smallOrderFeeMessage(
  { smallOrderFee }: Config['vexaDeliveryFees'],
  displayPrice: DisplayPrice,
): string {
  const { tierOne, tierTwo } = smallOrderFee ?? {};
  const values = [tierOne, tierTwo]
    .flatMap((tier) => [tier?.minValue, tier?.maxValue, tier?.amount])
    .map((value) => displayPrice(value, { allowZero: true, allowSmallSymbol: false }));

  return localizePriceText('deliveryAddress.smallOrderFeeTooltipDesc')
    .split('\n\n')
    .filter((paragraph) => [...paragraph.matchAll(placeholder)].every(([, at]) => values[+at]))
    .join('\n\n')
    .replace(placeholder, (_, at: string) => values[+at]);
}

/** What the tooltip of each fee says. */
export function useToolTipData() {
  const { vexaDeliveryFees } = useConfig();
  const displayPrice = useDisplayPrice();

  const toolTipInputs: Record<FeeTypeName, TooltipInput> = {
    [FeeType.DeliveryFee]: {
      id: FeeType.DeliveryFee,
      title: localizeString('deliveryAddress.deliveryFeeTooltipHeader'),
      message: localizeString('deliveryAddress.distanceBasedDeliveryFeeDesc'),
    },
    [FeeType.ServiceFee]: {
      id: FeeType.ServiceFee,
      title: localizeString('deliveryAddress.serviceFeeTooltipHeader'),
      message: localizeString('deliveryAddress.serviceFeeTooltipDesc'),
    },
    [FeeType.SmallOrderFee]: {
      id: FeeType.SmallOrderFee,
      title: localizeString('deliveryAddress.smallOrderFeeTooltipHeader'),
      message: smallOrderFeeMessage(vexaDeliveryFees, displayPrice),
    },
    [FeeType.DrsFee]: {
      id: FeeType.DrsFee,
      title: localizeString('toolTip.drsToolTipText'),
      message: localizeString('toolTip.drsDescription'),
    },
  };
  return { toolTipInputs };
}
