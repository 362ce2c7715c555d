import type { Meta, StoryObj } from '@storybook/react-native';

import { Link } from '#/ui-kit/components/buttons/Link';
import { colors, typography } from '#/ui-kit/theme/theme';

const meta: Meta<typeof Link> = {
  title: 'Components/Link',
  component: Link,
  tags: ['autodocs'],
  argTypes: {
    type: {
      description: 'The look of the whole sentence',
      control: 'select',
      options: Object.keys(typography),
    },
    textColor: { description: 'Colour of the words to press', control: 'color' },
    onPress: { description: 'A press on those words', action: 'clicked' },
  },
};

export default meta;

export const Default: StoryObj<typeof Link> = {
  args: {
    linkText: 'Click Here',
    translation: 'For more information, Click Here to proceed.',
    type: 'medium',
    textColor: colors.primary,
  },
};
