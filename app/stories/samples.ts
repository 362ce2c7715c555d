import type { ComponentType } from 'react';

/** What a `*.samples.tsx` file exports as `samples`: its pieces, each with a name. */
export type Samples = {
  title: string;
  pieces: Record<string, ComponentType>;
};
