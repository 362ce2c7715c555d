import { useState } from 'react';

import { localizeString } from '#/core/texts/localizeString';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { HubMessage } from '#/screens/loyalty/hub/HubMessage';
import { TilePlaceholders } from '#/screens/loyalty/hub/tiles/TilePlaceholders';
import { useRefreshLoyalty } from '#/screens/loyalty/hub/useRefreshLoyalty';
import { Button } from '#/ui-kit/components/buttons/Button';

/** Tells that the rewards and offers couldn't be loaded, and tries again. */
export function LoadFailure() {
  const { refresh } = useRefreshLoyalty();
  const whenOnline = useWhenOnline();
  const [isTrying, setIsTrying] = useState(false);

  async function tryAgain() {
    setIsTrying(true);
    await refresh();
    setIsTrying(false);
  }

  if (isTrying) return <TilePlaceholders />;
  return (
    <HubMessage
      title={localizeString('activeRewards.errorHeader')}
      text={localizeString('activeRewards.errorSubHeader')}
    >
      <Button
        type="secondary"
        text={localizeString('loyalty.tryAgain')}
        onPress={() => whenOnline(() => void tryAgain())}
      />
    </HubMessage>
  );
}
