import { useBasketQuestion } from '#/ordering/askToClearBasket';
import { DeliveryChangeModal } from '#/ordering/DeliveryChangeModal';

/** Asks whether the basket may be emptied, while somebody waits for the answer. */
export function ClearBasketQuestion() {
  const { answer } = useBasketQuestion();
  return (
    <DeliveryChangeModal
      isVisible={answer !== undefined}
      errorType="clearBasket"
      onSubmit={() => answer?.(true)}
      onCancel={() => answer?.(false)}
    />
  );
}
