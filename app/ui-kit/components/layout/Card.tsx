import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import { getBoxShadow, getFullBoxShadow } from '#/ui-kit/theme/shadows';
import {
  spaceAndFlexboxRules,
  splitStyleProps,
  type FlexboxProps,
  type SpaceProps,
} from '#/ui-kit/theme/styleProps';
import { colors, spacing } from '#/ui-kit/theme/theme';

type CardStyleProps = SpaceProps &
  FlexboxProps & { showShadow?: boolean; fullShadow?: boolean; style?: StyleProp<ViewStyle> };

/** Moves the card's look from its props into `style`, for cards that aren't a plain view. */
export function withCardStyle<Props extends CardStyleProps>({
  showShadow,
  fullShadow,
  style,
  ...props
}: Props) {
  const [computed, rest] = splitStyleProps(props, spaceAndFlexboxRules);
  return {
    ...rest,
    style: [
      styles.card,
      showShadow && styles.boxShadow,
      fullShadow && styles.fullShadow,
      computed,
      style,
    ],
  };
}

/** A white box with round corners and centred children. */
export function Card(props: ViewProps & CardStyleProps) {
  return <View {...withCardStyle(props)} />;
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    borderRadius: 8,
    paddingTop: spacing.medium,
    paddingRight: spacing.medium,
    paddingBottom: spacing.medium,
    paddingLeft: spacing.medium,
  },
  boxShadow: getBoxShadow(),
  fullShadow: getFullBoxShadow(),
});
