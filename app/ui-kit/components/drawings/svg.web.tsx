import type { SVGProps } from 'react';

type Props = SVGProps<SVGSVGElement> & { testID?: string };

/** Browsers draw SVG themselves; only phones need a library for it. */
export function Svg({ testID, ...props }: Props) {
  return <svg data-testid={testID} style={asOnPhones} {...props} />;
}

/** There, a long text beside an icon doesn't make it smaller. */
const asOnPhones = { flexShrink: 0 };

export const Circle = 'circle';
export const Path = 'path';
