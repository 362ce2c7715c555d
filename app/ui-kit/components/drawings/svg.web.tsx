import type { SVGProps } from 'react';

type Props = SVGProps<SVGSVGElement> & { testID?: string };

/** Browsers draw SVG themselves; only phones need a library for it. */
export function Svg({ testID, ...props }: Props) {
  return <svg data-testid={testID} {...props} />;
}

export const Circle = 'circle';
export const Path = 'path';
