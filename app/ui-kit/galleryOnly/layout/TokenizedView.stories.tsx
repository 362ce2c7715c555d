import type { Meta, StoryObj } from '@storybook/react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { TokenizedView } from '#/ui-kit/galleryOnly/layout/TokenizedView';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

const meta: Meta<typeof TokenizedView> = {
  title: 'Components/TokenizedView',
  component: TokenizedView,
  tags: ['autodocs'],
  argTypes: {
    padding: {
      description: 'Space within its edges',
      control: 'select',
      options: Object.keys(spacing),
    },
    margin: { description: 'Space around it', control: 'select', options: Object.keys(spacing) },
    backgroundColor: {
      description: 'Its colour',
      control: 'select',
      options: Object.keys(colors),
    },
    borderRadius: {
      description: 'How round its corners are',
      control: 'select',
      options: Object.keys(borderRadius),
    },
    flexDirection: {
      description: 'Where its content runs',
      control: 'select',
      options: ['row', 'column', 'row-reverse', 'column-reverse'],
    },
    alignItems: {
      description: 'Its content across that direction',
      control: 'select',
      options: ['flex-start', 'center', 'flex-end', 'stretch', 'baseline'],
    },
    justifyContent: {
      description: 'Its content along that direction',
      control: 'select',
      options: [
        ...['flex-start', 'center', 'flex-end'],
        ...['space-between', 'space-around', 'space-evenly'],
      ],
    },
  },
  render: (args) => (
    <TokenizedView {...args}>
      <Text>This is a token-enforced view using spacing and color tokens</Text>
    </TokenizedView>
  ),
};

export default meta;

export const Default: StoryObj<typeof TokenizedView> = {
  args: {
    padding: 'medium',
    backgroundColor: 'lightGray',
    borderRadius: 'small',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
  },
};
