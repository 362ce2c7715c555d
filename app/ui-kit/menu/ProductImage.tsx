import { EnvUtils } from '#/core/config/EnvUtils';
import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { pictureUri, type Picture } from '#/core/platform/views/pictures';
import { PlatformImage, type ImageProps } from '#/core/platform/views/PlatformImage';
import { GreyScale } from '#/ui-kit/menu/GreyScale';
import { contentFits, type ResizeMode } from '#/ui-kit/menu/resizeModes';
import { borderRadius as radii, colors } from '#/ui-kit/theme/theme';

type Props = Omit<ImageProps, 'alt' | 'source' | 'style' | 'resizeMode'> & {
  /** The picture's full address, or one of the app's own; takes precedence over `productImage`. */
  path?: string | Picture;
  /** The picture's full address, or its name on the image host. */
  productImage?: string;
  width: number;
  height: number;
  hasBorder?: boolean;
  borderRadius?: number;
  isGreyScale?: boolean;
  resizeMode?: ResizeMode;
};

function sourceOf({ path, productImage = '', width, height }: Props) {
  if (path) return path;
  if (/^https?:\/\//.test(productImage)) return productImage;
  return `${EnvUtils.getEnvParam('baseAssetsUrl')}fit-in/${width}x${height}/${productImage}`;
}

/** The picture of a product, offer or reward; without a picture its box stays empty. */
export function ProductImage(props: Props) {
  const {
    path,
    productImage,
    width,
    height,
    hasBorder = true,
    borderRadius = radii.xs,
    isGreyScale = false,
    resizeMode = 'cover',
    ...imageProps
  } = props;
  const source = sourceOf(props);
  const picture = (
    <PlatformImage
      alt=""
      source={source}
      contentFit={contentFits[resizeMode]}
      onError={() =>
        logError(new Error('image load fail'), MenuError.ProductImageLoadFail, {
          imageURL: typeof source === 'string' ? source : pictureUri(source),
        })
      }
      style={{
        width,
        height,
        borderRadius,
        borderWidth: hasBorder ? 1 : 0,
        borderColor: colors.lightGray,
      }}
      {...imageProps}
    />
  );
  return isGreyScale ? <GreyScale>{picture}</GreyScale> : picture;
}
