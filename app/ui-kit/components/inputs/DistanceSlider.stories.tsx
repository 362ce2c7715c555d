import type { Meta, StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';

import { DistanceSlider } from '#/ui-kit/components/inputs/DistanceSlider';

/** Keeps the chosen distance, as a screen would. */
function KeptDistance({
  value,
  onSlidingComplete,
  ...slider
}: ComponentProps<typeof DistanceSlider>) {
  const [distance, setDistance] = useState(value);
  return (
    <DistanceSlider
      {...slider}
      value={distance}
      onSlidingComplete={(chosen) => {
        setDistance(chosen);
        onSlidingComplete?.(chosen);
      }}
    />
  );
}

const meta: Meta<typeof DistanceSlider> = {
  title: 'Components/DistanceSlider',
  component: DistanceSlider,
  tags: ['autodocs'],
  argTypes: {
    minimumValue: { description: 'The nearest distance', control: 'number' },
    maximumValue: { description: 'The furthest distance', control: 'number' },
    value: { description: 'The distance chosen', control: 'number' },
    step: { description: 'Between two distances that can be chosen', control: 'number' },
    unitText: { description: 'Written after each distance', control: 'text' },
    disabled: { description: 'Stays where it is', control: 'boolean' },
    onValueChange: { description: 'Each distance on the way', action: 'value changed' },
    onSlidingStart: { description: 'The finger goes down', action: 'slide started' },
    onSlidingComplete: { description: 'The finger lets go', action: 'slide completed' },
  },
  render: (args) => <KeptDistance key={args.value} {...args} />,
};

export default meta;

type Story = StoryObj<typeof DistanceSlider>;

export const Default: Story = {
  args: {
    minimumValue: 0,
    maximumValue: 100,
    value: 50,
    step: 1,
    unitText: 'mi',
    disabled: false,
  },
};

export const Disabled: Story = {
  args: { minimumValue: 0, maximumValue: 100, value: 30, step: 5, unitText: 'km', disabled: true },
};

export const WithCustomStep: Story = {
  args: { minimumValue: 0, maximumValue: 10, value: 2, step: 2, unitText: 'steps' },
};
