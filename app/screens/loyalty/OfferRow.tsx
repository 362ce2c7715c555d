import { StyleSheet, View } from 'react-native';

import { CardInner } from '#/ui-kit/components/layout/CardInner';
import { RoundText } from '#/ui-kit/components/texts/RoundText';
import { Text } from '#/ui-kit/components/texts/Text';
import { ProductImage } from '#/ui-kit/menu/ProductImage';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  name: string;
  expirationText?: string;
  /** A whole address, or a name of the picture host. */
  image?: string;
  /** "left" reads from the left, picture first; "right" the other way. */
  textPosition?: 'left' | 'right';
  /** The row's least height. */
  height?: number;
  isReward?: boolean;
  description?: string;
  /** Shown if there are several. */
  count?: number;
};

/** One reward or offer with its picture. */
export function OfferRow({
  name,
  expirationText,
  image,
  textPosition = 'left',
  height = 80,
  isReward = false,
  description,
  count = 0,
}: Props) {
  const pictureSize = isReward ? height : height * 1.5;
  const flexDirection = textPosition === 'left' ? 'row' : 'row-reverse';
  return (
    <CardInner style={[styles.row, { flexDirection, minHeight: height }]}>
      {image ? (
        <ProductImage
          productImage={image}
          width={pictureSize}
          height={pictureSize}
          hasBorder={false}
        />
      ) : null}
      <View style={[styles.texts, { minHeight: pictureSize }]}>
        <Text type="subtitle" lineHeight={18} numberOfLines={3}>
          {name}
        </Text>
        {description ? (
          <Text type="smallSemi" color="error">
            {description}
          </Text>
        ) : null}
        {expirationText ? (
          <Text type="small" color="inactiveGray">
            {expirationText}
          </Text>
        ) : null}
      </View>
      {count > 1 ? <RoundText type="small" fontWeight="bold" isSelected label={count} /> : null}
    </CardInner>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.medium },
  texts: { flex: 1, justifyContent: 'center', gap: 4 },
});
