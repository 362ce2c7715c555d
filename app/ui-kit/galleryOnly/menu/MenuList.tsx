import { Text } from '#/ui-kit/components/texts/Text';
import { generateKey } from '#/ui-kit/generateKey';
import {
  MenuListContainer,
  MenuListItemsContainer,
  MenuListTitleContainer,
} from '#/ui-kit/menu/menuContainers';
import { MenuListItem, type MenuListItemProps } from '#/ui-kit/menu/MenuListItem';

export type MenuListProps = {
  title: string;
  items: (MenuListItemProps & { posItemId: string; categoryId: string | number })[];
};

export const testIds = { menuListContainer: 'MenuList:View' } as const;

/** Products under a title. */
export function MenuList({ title, items }: MenuListProps) {
  return (
    <MenuListContainer>
      <MenuListTitleContainer>
        <Text type="medium">{title}</Text>
      </MenuListTitleContainer>
      <MenuListItemsContainer testID={testIds.menuListContainer}>
        {items.map((item) => (
          <MenuListItem key={generateKey(`${item.posItemId}-${item.categoryId}`)} {...item} />
        ))}
      </MenuListItemsContainer>
    </MenuListContainer>
  );
}
