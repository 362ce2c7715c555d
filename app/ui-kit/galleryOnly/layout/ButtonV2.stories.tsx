import type { Meta, StoryObj } from '@storybook/react-native';

import { ButtonStates, ButtonTypes, ButtonV2 } from '#/ui-kit/galleryOnly/layout/ButtonV2';

const meta: Meta<typeof ButtonV2> = {
  title: 'Components/ButtonV2',
  component: ButtonV2,
  tags: ['autodocs'],
  argTypes: {
    state: {
      description: 'Whether it can be pressed, or is at work',
      control: 'select',
      options: Object.values(ButtonStates),
    },
    type: {
      description: 'Its colours and logo',
      control: 'select',
      options: Object.values(ButtonTypes),
    },
    onPress: { description: 'A press', action: 'pressed' },
  },
  args: { state: ButtonStates.DEFAULT },
  parameters: { centered: true },
};

export default meta;

type Story = StoryObj<typeof ButtonV2>;

export const Primary: Story = { args: { text: 'Default Button', type: ButtonTypes.PRIMARY } };

export const Apple: Story = { args: { text: 'Continue with Apple', type: ButtonTypes.APPLE } };

export const Facebook: Story = {
  args: { text: 'Continue with Facebook', type: ButtonTypes.FACEBOOK },
};
