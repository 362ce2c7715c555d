import { useEffect, useState } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { OxbowHoldEmGameError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { useUser } from '#/core/member/UserProvider';
import { parseJson } from '#/core/records/parseJson';
import { ScreenNames } from '#/core/ScreenNames';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { getEncryptedToken } from '#/screens/loyalty/game/getEncryptedToken';

type Game = { memberId: string; url: string; token: string };

function withOrder(address: string, orderId?: string) {
  if (!orderId) return address;
  const url = new URL(address);
  url.searchParams.append('orderId', orderId);
  return url.href;
}

function onMessage(text: string) {
  const message = parseJson(text);
  if (message === undefined || message === null) {
    // The message itself isn't logged, as it could hold the member's token.
    logError(new Error('The game sent an unreadable message'), OxbowHoldEmGameError.WebviewError);
  } else if (Object(message).type === 'CLOSE_GAME') {
    const hub = { name: ScreenNames.rewardsAndOffers, params: { tab: 'rewards' } };
    resetTabs(ScreenNames.tabOffers, [hub]);
  }
}

/** The branded game's page with the member's token, both missing until the token is there. */
export function useOxbowHoldEmGame(orderId?: string) {
  const { oxbowHoldEmGameUrl, generateTokenEndpoint } = useConfig();
  // Only the id: each return to the app replaces the record, which would reload the page.
  const memberId = useUser().user?.externaluserid;
  const [game, setGame] = useState<Game>();

  useEffect(() => {
    if (!memberId || !oxbowHoldEmGameUrl || !generateTokenEndpoint) return;
    let isCurrent = true;
    async function start(member: string, address: string, endpoint: string) {
      const token = await getEncryptedToken(endpoint);
      if (isCurrent && token)
        setGame({ memberId: member, url: withOrder(address, orderId), token });
    }
    void start(memberId, oxbowHoldEmGameUrl, generateTokenEndpoint);
    return () => {
      isCurrent = false;
    };
  }, [memberId, oxbowHoldEmGameUrl, generateTokenEndpoint, orderId]);

  // Another member must not play on with the last one's token.
  const own = game?.memberId === memberId ? game : undefined;
  return { zulWebviewUrl: own?.url, zulToken: own?.token, onMessage };
}
