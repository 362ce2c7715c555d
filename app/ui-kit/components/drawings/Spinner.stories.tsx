import type { Meta, StoryObj } from '@storybook/react-native';

import { Spinner } from '#/ui-kit/components/drawings/Spinner';

const meta: Meta<typeof Spinner> = {
  title: 'Components/Spinner',
  component: Spinner,
  tags: ['autodocs'],
  argTypes: {
    colorName: {
      description: 'Its colour, by name',
      control: 'select',
      options: ['primary', 'secondary', 'error', 'success', 'warning'],
    },
    color: { description: 'Any colour; wins over the name', control: 'color' },
    size: { description: 'Width and height', control: 'number' },
    speed: { description: 'Milliseconds a turn', control: 'number' },
    strokeWidthPercent: {
      description: 'Thickness of the ring in hundredths of the size',
      control: 'number',
    },
    testID: { description: 'How tests find it', control: 'text' },
  },
};

export default meta;

export const Default: StoryObj<typeof Spinner> = {
  args: { colorName: 'primary', size: 50, speed: 1000, testID: 'spinner' },
  parameters: { centered: true },
};
