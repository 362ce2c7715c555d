import { FeeType } from '#/basket/totals/feeTypes';
import { useDrs } from '#/basket/totals/useDrs';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizeString } from '#/core/texts/localizeString';
import { FeeSection } from '#/ordering/orderTotal/FeeSection';

/** The deposit on a bottle or can; nothing for a product without any. */
export function DrsInfo({ objectKey }: { objectKey: string }) {
  const { isItemDrsApplicable, getDrsFeeByObjectKey } = useDrs();
  const displayPrice = useDisplayPrice();
  if (!isItemDrsApplicable(objectKey)) return null;
  return (
    <FeeSection
      text={localizeString('drs.name')}
      price={displayPrice(getDrsFeeByObjectKey(objectKey))}
      feeType={FeeType.DrsFee}
      enableToolTip
      textType="small"
      padding={0}
    />
  );
}
