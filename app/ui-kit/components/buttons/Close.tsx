import { GlyphDrawing } from '#/ui-kit/components/drawings/GlyphDrawing';

type Props = { width?: number; height?: number };

const cross = {
  viewBox: '0 0 12 11',
  paths: [{ d: 'M1.25 0.75L10.75 10.25M10.75 0.75L1.25 10.25', strokeWidth: 1.5 }],
};

/** The cross that closes a drawer. */
export function Close({ width = 12, height = 11 }: Props) {
  return <GlyphDrawing glyph={cross} fill="#202124" width={width} height={height} />;
}
