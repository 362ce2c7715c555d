import { useIsFocused, useNavigationState, useRoute } from '@react-navigation/native';
import type { ReactElement } from 'react';

import { KeyShield } from '#/navigation/shields/KeyShield';
import { DoubleTapShield } from '#/ui-kit/components/layout/DoubleTapShield';

function ScreenShield() {
  const isFocused = useIsFocused();
  const { key } = useRoute();
  // Screens within a covered one are covered along with it.
  const isCovered = useNavigationState(({ routes, index }) => routes[index].key !== key);
  return (
    <>
      {isFocused ? <DoubleTapShield /> : null}
      <KeyShield isOn={isCovered} />
    </>
  );
}

/** The layout of a navigator whose screens are kept from double taps, and covered ones from keys. */
export const withDoubleTapShield = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ScreenShield />
  </>
);
