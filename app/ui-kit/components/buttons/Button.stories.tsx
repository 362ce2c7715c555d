import type { Meta, StoryObj } from '@storybook/react-native';

import { Button } from '#/ui-kit/components/buttons/Button';
import { IconNames } from '#/ui-kit/icons/iconNames';
import { colors } from '#/ui-kit/theme/theme';

const meta: Meta<typeof Button> = {
  title: 'Components/Button',
  component: Button,
  tags: ['autodocs'],
  argTypes: {
    type: {
      description: 'Its colours',
      control: 'select',
      options: ['primary', 'secondary', 'tertiary', 'map', 'transparent'],
    },
    size: {
      description: 'Its height and the size of its text',
      control: 'select',
      options: ['xSmall', 'small', 'medium', 'normal', 'large'],
    },
    disabled: { description: 'Takes no presses', control: 'boolean' },
    styledDisabled: { description: 'Looks disabled, but takes presses', control: 'boolean' },
    text: { description: 'What it says', control: 'text' },
    icon: { description: 'Drawn after the text', control: 'select', options: IconNames },
    iconSize: { description: 'Width and height of the icon', control: 'number' },
    containerStyle: { description: 'Style of the whole button', control: 'object' },
    backgroundColor: {
      description: 'In place of the colour of its type',
      control: 'select',
      options: Object.keys(colors),
    },
    withPadding: { description: 'Space above and below the text', control: 'boolean' },
    showShadow: { description: 'A shadow beneath', control: 'boolean' },
    onPress: { description: 'A press', action: 'clicked' },
  },
};

export default meta;

export const Default: StoryObj<typeof Button> = {
  args: {
    type: 'primary',
    size: 'normal',
    text: 'Click Me',
    containerStyle: { width: 400, height: 50 },
    disabled: false,
    showShadow: false,
    withPadding: true,
  },
  parameters: { centered: true },
};
