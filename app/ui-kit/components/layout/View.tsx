import { View as PlatformView, type ViewProps as PlatformViewProps } from 'react-native';

import { allRules, splitStyleProps, type StyleProps } from '#/ui-kit/theme/styleProps';

export type ViewProps = PlatformViewProps & StyleProps;

/** The general view: it takes every style property of the kit. */
export function View({ style, ...props }: ViewProps) {
  const [computed, rest] = splitStyleProps(props, allRules);
  return <PlatformView {...rest} style={[computed, style]} />;
}
