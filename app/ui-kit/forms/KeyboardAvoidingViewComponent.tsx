import { HeaderHeightContext } from '@react-navigation/elements';
import { use } from 'react';
import type { KeyboardAvoidingViewProps } from 'react-native';

import { KeyboardAvoidingView } from '#/ui-kit/components/inputs/KeyboardAvoidingView';

/** Keeps the content of a screen with a header above the keyboard. */
export function KeyboardAvoidingViewComponent(props: KeyboardAvoidingViewProps) {
  const headerHeight = use(HeaderHeightContext) ?? 0;
  return <KeyboardAvoidingView keyboardVerticalOffset={headerHeight} {...props} />;
}
