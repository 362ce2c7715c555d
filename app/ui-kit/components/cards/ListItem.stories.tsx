import type { Meta, StoryObj } from '@storybook/react-native';

import { ListItem } from '#/ui-kit/components/cards/ListItem';
import { IconNames } from '#/ui-kit/icons/iconNames';
import { colors } from '#/ui-kit/theme/theme';

const colorNames = Object.keys(colors);

const meta: Meta<typeof ListItem> = {
  title: 'Components/ListItem',
  component: ListItem,
  tags: ['autodocs'],
  argTypes: {
    text: { description: 'What it says', control: 'text' },
    color: { description: 'Colour of the text', control: 'select', options: colorNames },
    backgroundColorName: {
      description: 'Colour of the row',
      control: 'select',
      options: colorNames,
    },
    borderColorName: {
      description: 'Colour of the line beneath',
      control: 'select',
      options: colorNames,
    },
    iconName: { description: 'The icon at the end', control: 'select', options: IconNames },
    iconColor: { description: 'Colour of the icon', control: 'select', options: colorNames },
    iconHidden: { description: 'Leaves the icon out', control: 'boolean' },
    iconSize: { description: 'Width and height of the icon', control: 'number' },
    disabled: { description: 'Takes no presses', control: 'boolean' },
    onPress: { description: 'A press', action: 'pressed' },
  },
};

export default meta;

export const Default: StoryObj<typeof ListItem> = {
  args: {
    text: 'List Item',
    color: colorNames[0],
    backgroundColorName: colorNames[1],
    borderColorName: colorNames[2],
    iconName: IconNames[0],
    iconColor: 'black',
    iconSize: 20,
    disabled: false,
  },
};
