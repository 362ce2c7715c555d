import { createContext, useContext, useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { GooglePayError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { hasApplePay } from '#/core/platform/payment/applePay';
import { canMakePayment } from '#/core/platform/payment/googlePay';

const GooglePayContext = createContext({ isGooglePayAvailable: false });

export const useGooglePayContext = () => useContext(GooglePayContext);

/** Whether the phone can pay with Google Pay; fails when that can't be told. */
function isGooglePayAvailable(): Promise<boolean> {
  return canMakePayment({
    supportedMethods: 'google_pay',
    data: {
      apiVersion: 2,
      apiVersionMinor: 0,
      allowedPaymentMethods: [
        {
          type: 'CARD',
          parameters: {
            allowedAuthMethods: ['PAN_ONLY', 'CRYPTOGRAM_3DS'],
            allowedCardNetworks: ['MASTERCARD', 'VISA'],
          },
        },
      ],
      merchantInfo: {},
    },
  });
}

/** Finds out once whether Google Pay can be offered, which is never beside Apple Pay. */
export function GooglePayProvider({ children }: PropsWithChildren) {
  const [isAvailable, setIsAvailable] = useState(false);

  useEffect(() => {
    if (hasApplePay()) return;
    isGooglePayAvailable()
      .then(setIsAvailable)
      .catch((error: unknown) => logError(error, GooglePayError.GooglePayAvailabilityCheckError));
  }, []);

  return (
    <GooglePayContext value={{ isGooglePayAvailable: isAvailable }}>{children}</GooglePayContext>
  );
}
