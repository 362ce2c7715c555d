import { useOrderTotal } from '#/basket/totals/useOrderTotal';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizeString } from '#/core/texts/localizeString';
import { FeeSection } from '#/ordering/orderTotal/FeeSection';

/** What the basket costs, and what that is made up of. */
export function OrderTotal() {
  const { _currencyTotal, subTotal, serviceItems } = useOrderTotal();
  const displayPrice = useDisplayPrice();
  return (
    <>
      {serviceItems.length > 0 ? (
        <FeeSection
          text={localizeString('checkoutVexaDelivery.orderSubTotal')}
          feeAmount={subTotal}
        />
      ) : null}
      {serviceItems.map(
        ({ feeType, name, amount, enableToolTip, textColor, isNegativeAmount, allowZero }) => (
          <FeeSection
            key={name}
            text={name}
            feeAmount={displayPrice(amount, {
              allowSmallSymbol: false,
              negativeValue: isNegativeAmount,
              allowZero,
            })}
            enableToolTip={enableToolTip}
            feeType={feeType}
            textColor={textColor}
          />
        ),
      )}
      <FeeSection
        text={localizeString('checkoutVexaDelivery.orderTotal', {}, 'uppercase')}
        feeAmount={_currencyTotal ?? '–'}
        textType="title"
      />
    </>
  );
}
