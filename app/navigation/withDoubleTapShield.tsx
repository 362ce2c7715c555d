import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';

import { DoubleTapShield } from '#/ui-kit/components/layout/DoubleTapShield';

function ScreenShield() {
  const isFocused = useIsFocused();
  return isFocused ? <DoubleTapShield /> : null;
}

/** The layout of a navigator whose screens are kept from double taps. */
export const withDoubleTapShield = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ScreenShield />
  </>
);
