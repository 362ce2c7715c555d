import type { ComponentType, PropsWithChildren, ReactNode } from 'react';

/** Combines providers into one component; the first one is the outermost. */
export function ComposeProviders(...providers: ComponentType<PropsWithChildren>[]) {
  return function ComposedProviders({ children }: PropsWithChildren) {
    return providers.reduceRight<ReactNode>(
      (inner, EachProvider) => <EachProvider>{inner}</EachProvider>,
      children,
    );
  };
}
