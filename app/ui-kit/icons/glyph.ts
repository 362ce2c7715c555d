export type GlyphPath = {
  d: string;
  /** The path's own colour; by default that of the icon. */
  fill?: string;
  /** Draws the path as a line of this width instead of filling it. */
  strokeWidth?: number;
};

export type Glyph = {
  viewBox: string;
  paths: readonly (string | GlyphPath)[];
  /** Cuts the drawing to a circle, for flags. */
  round?: boolean;
};
