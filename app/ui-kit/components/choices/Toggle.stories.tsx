import type { Meta, StoryObj } from '@storybook/react-native';
import { useState } from 'react';

import { Toggle } from '#/ui-kit/components/choices/Toggle';

function TwoOptions() {
  const [value, setValue] = useState('option1');
  return (
    <Toggle
      options={[
        { label: 'Option 1', value: 'option1' },
        { label: 'Option 2', value: 'option2' },
      ]}
      value={value}
      onChange={setValue}
    />
  );
}

const meta: Meta<typeof Toggle> = {
  title: 'Components/Toggle',
  component: Toggle,
  tags: ['autodocs'],
};

export default meta;

export const Default: StoryObj<typeof Toggle> = { render: () => <TwoOptions /> };
