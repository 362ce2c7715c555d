import { useWindowDimensions } from 'react-native';

import { Text, type TextProps } from '#/ui-kit/components/texts/Text';

/** A line under the ticket, where there is no room for larger text. */
export function ArcadeText(props: TextProps) {
  const { width } = useWindowDimensions();
  return (
    <Text
      type={width > 380 ? 'firaBold20' : 'subtitle'}
      color="white"
      textAlign="center"
      numberOfLines={1}
      adjustsFontSizeToFit
      allowFontScaling={false}
      {...props}
    />
  );
}
