import { View as PlatformView, type ViewProps as PlatformViewProps } from 'react-native';

import { allRules, splitStyleProps, type StyleProps } from '#/ui-kit/theme/styleProps';

export type ViewProps = PlatformViewProps & StyleProps;

/** The kit's general view, which takes all of the kit's style props. */
export function View({ style, ...props }: ViewProps) {
  const [computed, rest] = splitStyleProps(props, allRules);
  return <PlatformView {...rest} style={[computed, style]} />;
}
