import { useIsFocused, useNavigationState, useRoute } from '@react-navigation/native';
import type { ReactElement } from 'react';

import { KeyboardShield } from '#/navigation/shields/KeyboardShield';
import { DoubleTapShield } from '#/ui-kit/components/layout/DoubleTapShield';

function ScreenShield() {
  const isFocused = useIsFocused();
  const { key } = useRoute();
  // Screens inside a covered screen are covered, too.
  const isCovered = useNavigationState(({ routes, index }) => routes[index].key !== key);
  return (
    <>
      {isFocused ? <DoubleTapShield /> : null}
      <KeyboardShield isOn={isCovered} />
    </>
  );
}

/** Shields a navigator's screens from double taps, and covered ones from the keyboard. */
export const withDoubleTapShield = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ScreenShield />
  </>
);
