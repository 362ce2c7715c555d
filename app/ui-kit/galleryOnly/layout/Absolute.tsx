import { View, type ViewProps } from 'react-native';

type Props = ViewProps & {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  zIndex?: number;
};

/** A view over its parent, this many pixels from its edges. 0 counts as not set. */
export function Absolute({ top, bottom, left, right, zIndex = 0, style, ...rest }: Props) {
  const place = {
    position: 'absolute',
    top: top || 'auto',
    bottom: bottom || 'auto',
    left: left || 'auto',
    right: right || 'auto',
    zIndex,
  } as const;
  return <View {...rest} style={[place, style]} />;
}
