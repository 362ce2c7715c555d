import { localizeString } from '#/core/texts/localizeString';
import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import {
  MenuItemListContainer,
  MenuItemTextContainer,
  type MenuRowProps,
} from '#/ui-kit/menu/menuContainers';
import { RowPicture } from '#/ui-kit/menu/RowPicture';

type MenuListItemInnerProps = {
  name: string;
  description?: string;
  /** The formatted price. */
  price?: string;
  /** The picture's full address. */
  productImage?: string;
  icon?: IconProps['name'];
  onIconPress?: () => void;
};

export type MenuListItemProps = MenuRowProps & MenuListItemInnerProps;

export const testIds = {
  title: 'MenuItemTextContainer:NameText',
  price: 'MenuItemTextContainer:PriceText',
  description: 'MenuItemTextContainer:DescriptionText',
  icon: 'MenuItemTextContainer:Icon',
  menuList: 'MenuListItem:Container',
} as const;

/** A product on the menu. */
export function MenuListItem({
  isLastChild,
  backgroundColor,
  onPress,
  ...content
}: MenuListItemProps) {
  return (
    <MenuItemListContainer
      isLastChild={isLastChild}
      backgroundColor={backgroundColor}
      onPress={onPress}
      // A browser doesn't allow a button inside a button.
      accessibilityRole={content.icon ? 'none' : 'button'}
      testID={testIds.menuList}
    >
      <MenuListItemInner {...content} />
    </MenuItemListContainer>
  );
}

/** The content of a product's row. */
export function MenuListItemInner({
  name,
  description,
  price,
  productImage,
  icon,
  onIconPress,
}: MenuListItemInnerProps) {
  return (
    <>
      <RowPicture path={productImage} />
      <MenuItemTextContainer>
        <Text type="subtitle" testID={testIds.title}>
          {name}
          {icon ? ' ' : null}
          {icon ? (
            <Icon
              name={icon}
              size={18}
              onPress={onIconPress}
              accessibilityLabel={localizeString('accessibility.details')}
              testID={testIds.icon}
            />
          ) : null}
        </Text>
        {description ? (
          <Text type="small" testID={testIds.description}>
            {description}
          </Text>
        ) : null}
        {price ? (
          <Text type="subtitle" textTransform="none" testID={testIds.price}>
            {price}
          </Text>
        ) : null}
      </MenuItemTextContainer>
    </>
  );
}
