import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import {
  MenuItemListContainer,
  MenuItemTextContainer,
  type MenuRowProps,
} from '#/ui-kit/menu/menuContainers';
import { RowPicture } from '#/ui-kit/menu/RowPicture';

type Props = MenuRowProps & {
  name: string;
  /** The picture's full address. */
  image?: string;
  expirationText?: string;
  isExpiring?: boolean;
  isOffer?: boolean;
  isNew?: boolean;
  isFree?: boolean;
  freeText?: string;
  limitedText?: string;
  /** Why the offer can't be used yet. */
  subtext?: string;
};

export const MENU_LIST_OFFER_BASE_TEST_ID = 'MenuListOffer';
export const MENU_LIST_OFFER_PRESSABLE_TEST_ID = `${MENU_LIST_OFFER_BASE_TEST_ID}:Pressable`;
export const MENU_LIST_OFFER_LIMITED_BADGE_TEST_ID = `${MENU_LIST_OFFER_BASE_TEST_ID}:Badge:Limited`;
export const MENU_LIST_OFFER_NEW_BADGE_TEST_ID = `${MENU_LIST_OFFER_BASE_TEST_ID}:Badge:New`;
export const MENU_LIST_OFFER_EXPIRATION_TEXT_TEST_ID = `${MENU_LIST_OFFER_BASE_TEST_ID}:Text:Expiration`;
export const MENU_LIST_OFFER_FREE_TEXT_TEST_ID = `${MENU_LIST_OFFER_BASE_TEST_ID}:Text:Free`;
export const MENU_LIST_OFFER_LIMITED_TEXT_TEST_ID = `${MENU_LIST_OFFER_BASE_TEST_ID}:Text:Limited`;

/** An offer or reward on the menu. */
export function NewMenuListOffer({
  isLastChild,
  backgroundColor,
  onPress,
  name,
  image,
  expirationText,
  isExpiring = false,
  isOffer = false,
  isNew = false,
  isFree = false,
  freeText,
  limitedText,
  subtext,
}: Props) {
  return (
    <MenuItemListContainer
      isLastChild={isLastChild}
      backgroundColor={backgroundColor}
      onPress={onPress}
      testID={MENU_LIST_OFFER_PRESSABLE_TEST_ID}
    >
      <RowPicture path={image} />
      <MenuItemTextContainer>
        {isOffer ? (
          <Icon
            name="limitedOffer"
            accessibilityLabel={localizeString('accessibility.limitedOffer')}
            width={79}
            height={20}
            testID={MENU_LIST_OFFER_LIMITED_BADGE_TEST_ID}
          />
        ) : isNew ? (
          <Icon
            name="new"
            accessibilityLabel={localizeString('accessibility.new')}
            width={33}
            height={20}
            testID={MENU_LIST_OFFER_NEW_BADGE_TEST_ID}
          />
        ) : null}
        <Text type="subtitle" lineHeight={20}>
          {name}
        </Text>
        {expirationText ? (
          <Text
            type={isExpiring ? 'smallSemi' : 'small'}
            color={isExpiring ? 'secondary' : 'inactiveGray'}
            lineHeight={17}
            testID={MENU_LIST_OFFER_EXPIRATION_TEXT_TEST_ID}
          >
            {expirationText}
          </Text>
        ) : null}
        {limitedText ? (
          <Text type="smallSemi" color="secondary" testID={MENU_LIST_OFFER_LIMITED_TEXT_TEST_ID}>
            {limitedText}
          </Text>
        ) : null}
        {subtext ? (
          <View style={styles.locked}>
            <Icon name="lock" size={15} colorName="inactiveGray" />
            <Text type="small" color="inactiveGray" style={styles.reason}>
              {subtext}
            </Text>
          </View>
        ) : null}
        {isFree ? (
          <Text type="subtitle" color="oxbowBlack" testID={MENU_LIST_OFFER_FREE_TEXT_TEST_ID}>
            {freeText || localizeString('global.free')}
          </Text>
        ) : null}
      </MenuItemTextContainer>
    </MenuItemListContainer>
  );
}

const styles = StyleSheet.create({
  locked: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  reason: { flexShrink: 1 },
});
