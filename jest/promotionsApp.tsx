import type { PropsWithChildren } from 'react';

import type { Logger } from '#/core/logging/logger';
import { PromotionsClientProvider } from '#/promotions/PromotionsClientProvider';
import { PromotionsProvider } from '#/promotions/PromotionsProvider';

import { MemberApp } from './MemberApp';

/** A wrapper with the member's promotions, whose failures go to the logger. */
export function promotionsApp(logger: Logger) {
  return function PromotionsApp({ children }: PropsWithChildren) {
    return (
      <MemberApp>
        <PromotionsClientProvider>
          <PromotionsProvider logger={logger}>{children}</PromotionsProvider>
        </PromotionsClientProvider>
      </MemberApp>
    );
  };
}
