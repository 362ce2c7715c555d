import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import {
  MenuItemListContainer,
  MenuItemTextContainer,
  type MenuRowProps,
} from '#/ui-kit/menu/menuContainers';
import { RowPicture } from '#/ui-kit/menu/RowPicture';
import { colors } from '#/ui-kit/theme/theme';

type InnerProps = {
  name: string;
  description?: string;
  expirationText?: string;
  /** The picture's full address. */
  image?: string;
  /** Shows `count` if it is at least 2. */
  displayCount?: boolean;
  count?: number;
};

/** An offer on the menu, without badges. */
export function MenuListOffer({
  isLastChild,
  backgroundColor,
  onPress,
  ...content
}: MenuRowProps & InnerProps) {
  return (
    <MenuItemListContainer
      isLastChild={isLastChild}
      backgroundColor={backgroundColor}
      onPress={onPress}
    >
      <MenuListOfferInner {...content} />
    </MenuItemListContainer>
  );
}

/** The content of an offer's row. */
export function MenuListOfferInner({
  name,
  description,
  expirationText,
  image,
  displayCount = false,
  count = 0,
}: InnerProps) {
  return (
    <>
      <RowPicture path={image} />
      <MenuItemTextContainer>
        <Text type="subtitle">{name}</Text>
        {description ? (
          <Text type="medium" color="error" fontWeight={700}>
            {description}
          </Text>
        ) : null}
        {expirationText ? (
          <Text type="small" color="inactiveGray">
            {expirationText}
          </Text>
        ) : null}
      </MenuItemTextContainer>
      {displayCount && count > 1 ? (
        <View style={styles.bubble}>
          <Text color="white" fontWeight={700} fontSize={12} lineHeight={16}>
            {count}
          </Text>
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.secondary,
  },
});
