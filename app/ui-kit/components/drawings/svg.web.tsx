import type { SVGProps } from 'react';

type Props = SVGProps<SVGSVGElement> & { testID?: string };

/** A browser draws these itself, without the library that phones need for it. */
export function Svg({ testID, ...props }: Props) {
  return <svg data-testid={testID} {...props} />;
}

export const Circle = 'circle';
export const Path = 'path';
