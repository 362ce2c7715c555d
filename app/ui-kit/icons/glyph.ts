export type GlyphPath = {
  d: string;
  /** A colour of its own; without one the path takes the icon's fill. */
  fill?: string;
  /** Draws the path as a line of this width instead of filling it. */
  strokeWidth?: number;
};

export type Glyph = {
  viewBox: string;
  paths: readonly (string | GlyphPath)[];
  /** Cuts the drawing to a disc, as the flags want it. */
  round?: boolean;
};
