import type { DimensionValue } from 'react-native';

import { GlyphDrawing } from '#/ui-kit/components/drawings/GlyphDrawing';

type Props = { fill: string; size: DimensionValue };

const viewBox = '0 0 48 48';

const ring = {
  viewBox,
  paths: [
    {
      d: 'M24 3.5C35.8 3.5 44.5 12.2 44.5 24S35.8 44.5 24 44.5 3.5 35.8 3.5 24 12.2 3.5 24 3.5Z',
      strokeWidth: 3,
    },
  ],
};

const disc = {
  viewBox,
  paths: ['M24 3C36 3 45 12 45 24S36 45 24 45 3 36 3 24 12 3 24 3Z'],
};

/** A step that isn't reached yet. */
export function StepCircleEmpty({ fill, size }: Props) {
  return <GlyphDrawing glyph={ring} fill={fill} width={size} height={size} />;
}

/** A step that has been reached. */
export function StepCircleFilled({ fill, size }: Props) {
  return <GlyphDrawing glyph={disc} fill={fill} width={size} height={size} />;
}
