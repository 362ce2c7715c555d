import { Text } from '#/ui-kit/components/texts/Text';
import { MenuList, type MenuListProps } from '#/ui-kit/galleryOnly/menu/MenuList';
import { generateKey } from '#/ui-kit/generateKey';
import {
  MenuContainer,
  MenuSectionsContainer,
  MenuTitleContainer,
} from '#/ui-kit/menu/menuContainers';

type Props = { title?: string; sections: MenuListProps[] };

/** A whole menu: a list for each section. */
export function Menu({ title, sections }: Props) {
  return (
    <MenuContainer>
      {title ? (
        <MenuTitleContainer>
          <Text type="title">{title}</Text>
        </MenuTitleContainer>
      ) : null}
      <MenuSectionsContainer>
        {sections.map((section) => (
          <MenuList key={generateKey(`${section.title}-${section.items.length}`)} {...section} />
        ))}
      </MenuSectionsContainer>
    </MenuContainer>
  );
}
