import type { Meta, StoryObj } from '@storybook/react-native';

import { ErrorItem } from '#/ui-kit/components/cards/ErrorItem';

const meta: Meta<typeof ErrorItem> = {
  title: 'Components/ErrorItem',
  component: ErrorItem,
  tags: ['autodocs'],
  argTypes: {
    fontType: {
      description: 'The look of the message',
      control: 'select',
      options: ['small', 'medium', 'largeSemi', 'largeBold'],
    },
    colorName: {
      description: 'Colour of the icon and the message',
      control: 'select',
      options: ['error', 'warning', 'info', 'success'],
    },
    iconSize: { description: 'Width and height of the icon', control: 'number' },
    textTestID: { description: 'How tests find the message', control: 'text' },
  },
  args: {
    fontType: 'largeSemi',
    colorName: 'error',
    iconSize: 24,
    textTestID: 'error-item-text',
  },
};

export default meta;

type Story = StoryObj<typeof ErrorItem>;

export const Default: Story = {
  args: {
    message:
      'Error message in basket, This does not meet the basket requirements. Please try again',
  },
};

export const Singleline: Story = { args: { message: 'Error message in basket' } };
