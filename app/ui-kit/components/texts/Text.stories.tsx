import type { Meta, StoryObj } from '@storybook/react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { typography } from '#/ui-kit/theme/theme';

const meta: Meta<typeof Text> = {
  title: 'Components/Text',
  component: Text,
  tags: ['autodocs'],
  argTypes: {
    type: {
      description: 'Family, size and weight in one name',
      control: 'select',
      options: Object.keys(typography),
    },
    fontWeight: {
      description: 'In place of the weight of its type',
      // A select would pass the numbers on as texts.
      control: 'radio',
      options: ['normal', 'medium', 'bold', 400, 500, 700],
    },
    textTransform: {
      description: 'Capital or small letters',
      control: 'select',
      options: ['capitalize', 'lowercase', 'none', 'uppercase'],
    },
  },
};

export default meta;

export const Default: StoryObj<typeof Text> = {
  args: {
    type: 'large',
    children: 'The quick brown fox jumps over the lazy dog',
    fontWeight: 'normal',
    textTransform: 'none',
  },
};
