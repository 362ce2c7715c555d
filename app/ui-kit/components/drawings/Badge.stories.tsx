import type { Meta, StoryObj } from '@storybook/react-native';

import { Badge } from '#/ui-kit/components/drawings/Badge';

const meta: Meta<typeof Badge> = {
  title: 'Components/Badge',
  component: Badge,
  tags: ['autodocs'],
  argTypes: {
    text: { description: 'What it says', control: 'text' },
    highlight: { description: 'Red in place of black', control: 'boolean' },
  },
};

export default meta;

export const Default: StoryObj<typeof Badge> = {
  args: { text: 'order cancelled', highlight: false },
  parameters: { centered: true },
};
