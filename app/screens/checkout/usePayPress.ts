import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useOrderTotal } from '#/basket/totals/useOrderTotal';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { useTermsUpdate } from '#/screens/checkout/flow/useTermsUpdate';

/**
 * The press on the pay button. While something is known to stand in the way of the order, it asks
 * the services anew before it submits the form: the restaurant may have opened again.
 */
export function usePayPress(hasObstacle: boolean, submit: () => void) {
  const { isFocused } = useNavigation();
  const { _currencyTotal: total } = useOrderTotal();
  const updateTerms = useTermsUpdate();
  const oneAtATime = useOneAtATime();
  const [isAsking, setIsAsking] = useState(false);
  // A delivery has no total while its quote is renewed.
  const [seenTotal, setSeenTotal] = useState(total);
  if (total !== undefined && total !== seenTotal) setSeenTotal(total);
  /** The latest press that has been answered, with the total that the customer saw last. */
  const [answered, setAnswered] = useState<{ total: string | undefined }>();

  async function ask() {
    setIsAsking(true);
    await updateTerms();
    setIsAsking(false);
    setAnswered({ total: seenTotal });
  }

  // An effect, so that the order is made of what is known after the answers.
  const goOn = useEffectEvent(() => {
    // A delivery's fee may only be known now, or be another: the next press agrees to it.
    const isSameTotal = answered?.total === total;
    if (isFocused() && (hasObstacle || isSameTotal)) submit();
  });
  useEffect(() => {
    if (answered) goOn();
  }, [answered]);

  return { isAsking, press: () => (hasObstacle ? void oneAtATime(ask) : submit()) };
}
