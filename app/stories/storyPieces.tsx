import type { Meta, StoryObj } from '@storybook/react-native';
import type { ComponentType } from 'react';

type AnyArgs = Record<string, unknown>;

/** What a `*.stories.tsx` file exports: its description, and each of its stories by name. */
export type StoryFile = { default: Meta<AnyArgs> } & Record<string, StoryObj<AnyArgs>>;

function press() {}

/** The stories of a file as pieces of the gallery, which reports no presses. */
export function storyPieces({
  default: meta,
  ...stories
}: StoryFile): Record<string, ComponentType> {
  const actions = Object.entries(meta.argTypes ?? {}).filter(([, argType]) => argType?.action);
  const handlers = Object.fromEntries(actions.map(([name]) => [name, press]));
  const component = meta.title?.replace('Components/', '');
  return Object.fromEntries(
    Object.entries(stories).map(([name, story]) => {
      const Drawing = (story.render ?? meta.render ?? meta.component) as ComponentType<AnyArgs>;
      const args = { ...handlers, ...meta.args, ...story.args };
      return [`${component}: ${name}`, () => <Drawing {...args} />];
    }),
  );
}
