import { useEffect, useEffectEvent } from 'react';

import { useUser } from '#/core/member/UserProvider';
import { localizeString } from '#/core/texts/localizeString';
import { useQrCode } from '#/loyalty/QrCodeProvider';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { Button } from '#/ui-kit/components/buttons/Button';
import { InformationBox } from '#/ui-kit/components/cards/InformationBox';
import { QRCode } from '#/ui-kit/orders/QRCode';
import { useCountdown } from '#/ui-kit/orders/useCountdown';

type Props = { description: string };

// Shows the loading box for a moment, or a press that fails at once would seem to do nothing.
const LOADING_SHOWS = 500;

/** The member's code for the counter; it replaces itself when it runs out. */
export function QrCode({ description }: Props) {
  const { user } = useUser();
  const { isConnected } = useNetworkConnectionContext();
  const { qrCodeData, refresh, isLoading, setIsLoading, hasError, qrCodeExpiryDateTime } =
    useQrCode();
  // Also true of a code that never runs out, whose refresh only tidies up.
  const isExpired = useCountdown(qrCodeExpiryDateTime) <= 0;
  const hasGoodCode = qrCodeData !== null && (qrCodeExpiryDateTime === null || !isExpired);

  const replaceCode = useEffectEvent(() => void refresh());
  useEffect(() => {
    if (isExpired && !isLoading && isConnected && !hasError) replaceCode();
  }, [isExpired, hasGoodCode, isLoading, isConnected, hasError, user?.externaluserid]);

  function tryAgain() {
    setIsLoading(true);
    setTimeout(() => void refresh(true), LOADING_SHOWS);
  }

  if (!user) return null;
  if (!isLoading && (hasError || (!isConnected && !hasGoodCode))) {
    return (
      <InformationBox
        icon={{ name: 'newErrorOutline', color: 'error' }}
        titleText={localizeString('qrCode.errorMessage')}
        descriptionText={isConnected ? undefined : localizeString('qrCode.userIsOffline')}
      >
        <Button
          text={localizeString('qrCode.refreshButtonText')}
          backgroundColor="secondary"
          onPress={tryAgain}
        />
      </InformationBox>
    );
  }
  if (isLoading || !hasGoodCode) {
    return <InformationBox titleText={localizeString('qrCode.loadingMessage')} />;
  }
  return (
    <QRCode
      value={qrCodeData.qrCode}
      displayValue={qrCodeData.id}
      description={description}
      qrCodeExpiryDateTime={qrCodeExpiryDateTime}
      countdownText={localizeString('qrCode.countdownText')}
      expiryText={localizeString('qrCode.expiryText')}
    />
  );
}
