import { useEffect, useState } from 'react';

import { getAspectRatio } from '#/core/assets/getAspectRatio';
import { withTimeLimit } from '#/core/time/withTimeLimit';

const TIMEOUT = 5000;

/** By address: a picture that was measured once shows at once from then on. */
const knownRatios = new Map<string, number>();

async function measure(address: string): Promise<number | null> {
  try {
    const ratio = await withTimeLimit(getAspectRatio(address), TIMEOUT);
    knownRatios.set(address, ratio);
    return ratio;
  } catch {
    // Logged already, and the message can be read without it.
    return null;
  }
}

/**
 * A picture's width to its height: undefined until that is known, null without a picture. Give the
 * component another key for another address.
 */
export function usePictureRatio(address: string): number | null | undefined {
  const [ratio, setRatio] = useState(() => (address ? knownRatios.get(address) : null));

  useEffect(() => {
    if (ratio !== undefined) return;
    let isWanted = true;
    void measure(address).then((measured) => {
      if (isWanted) setRatio(measured);
    });
    return () => {
      isWanted = false;
    };
  }, [address, ratio]);

  return ratio;
}
