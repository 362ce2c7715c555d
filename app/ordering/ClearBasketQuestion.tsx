import { useBasketQuestion } from '#/ordering/askToClearBasket';
import { DeliveryChangeModal } from '#/ordering/DeliveryChangeModal';

/** Asks whether the basket may be emptied, while somebody waits for the answer. */
export function ClearBasketQuestion() {
  const { answer } = useBasketQuestion();
  if (!answer) return null;
  return (
    <DeliveryChangeModal
      errorType="clearBasket"
      onSubmit={() => answer(true)}
      onCancel={() => answer(false)}
    />
  );
}
