import type { ComponentType, PropsWithChildren, ReactNode } from 'react';

/** One component that draws its children inside all providers, the first outermost. */
export function ComposeProviders(...providers: ComponentType<PropsWithChildren>[]) {
  return function ComposedProviders({ children }: PropsWithChildren) {
    return providers.reduceRight<ReactNode>(
      (inner, EachProvider) => <EachProvider>{inner}</EachProvider>,
      children,
    );
  };
}
