import { PlatformImage, type ImageProps } from '#/core/platform/views/PlatformImage';
import { contentFits, type ResizeMode } from '#/ui-kit/menu/resizeModes';

type Props = Omit<ImageProps, 'alt' | 'source' | 'style' | 'resizeMode'> & {
  uri?: string;
  width: number;
  height: number;
  resizeMode?: ResizeMode;
};

/** A picture from the web; it can grow with its box. */
export function Image({ uri, width, height, resizeMode = 'contain', ...props }: Props) {
  return (
    <PlatformImage
      alt=""
      source={uri}
      contentFit={contentFits[resizeMode]}
      style={{ flex: 1, width, height }}
      {...props}
    />
  );
}
