import { FeeType } from '#/basket/feeTypes';
import { useDrs } from '#/basket/useDrs';
import { localizeString } from '#/core/texts/localizeString';
import { displayPrice } from '#/core/utils/displayPrice';
import { FeeSection } from '#/ordering/orderTotal/FeeSection';

/** The deposit on a bottle or can; nothing for a product without any. */
export function DrsInfo({ objectKey }: { objectKey: string }) {
  const { isItemDrsApplicable, getDrsFeeByObjectKey } = useDrs();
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
