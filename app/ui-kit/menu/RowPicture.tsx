import { MenuItemImageContainer } from '#/ui-kit/menu/menuContainers';
import { ProductImage } from '#/ui-kit/menu/ProductImage';

export const rowPictureSize = 109;

/** The picture at the start of a row; `path` is its full address. */
export function RowPicture({ path }: { path?: string }) {
  return (
    <MenuItemImageContainer>
      <ProductImage path={path} width={rowPictureSize} height={rowPictureSize} />
    </MenuItemImageContainer>
  );
}
