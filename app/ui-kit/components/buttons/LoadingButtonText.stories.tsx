import type { Meta, StoryObj } from '@storybook/react-native';

import { LoadingButtonText } from '#/ui-kit/components/buttons/LoadingButtonText';
import { colors } from '#/ui-kit/theme/theme';

const meta: Meta<typeof LoadingButtonText> = {
  title: 'Components/LoadingButtonText',
  component: LoadingButtonText,
  tags: ['autodocs'],
  argTypes: {
    loadingText: { description: 'What the button is doing', control: 'text' },
    spinnerColor: {
      description: 'Colour of the spinner',
      control: 'select',
      options: Object.keys(colors),
    },
  },
  parameters: { centered: true },
};

export default meta;

type Story = StoryObj<typeof LoadingButtonText>;

export const Default: Story = {};

export const CustomText: Story = {
  args: { loadingText: 'Custom text...', spinnerColor: 'facebookBlue' },
};
