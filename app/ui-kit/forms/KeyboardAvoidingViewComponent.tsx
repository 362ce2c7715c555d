import { HeaderHeightContext } from '@react-navigation/elements';
import { use } from 'react';
import type { KeyboardAvoidingViewProps } from 'react-native';

import { KeyboardAvoidingView } from '#/ui-kit/components/inputs/KeyboardAvoidingView';

/**
 * Keeps a screen's content above the keyboard; takes the height of the screen's header into
 * account.
 */
export function KeyboardAvoidingViewComponent(props: KeyboardAvoidingViewProps) {
  const headerHeight = use(HeaderHeightContext) ?? 0;
  return <KeyboardAvoidingView keyboardVerticalOffset={headerHeight} {...props} />;
}
