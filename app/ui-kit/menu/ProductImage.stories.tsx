import type { Meta, StoryObj } from '@storybook/react-native';

import { getImageSizeWithPath } from '#/core/assets/images';
import { ProductImage } from '#/ui-kit/menu/ProductImage';

const size = { width: 400, height: 200 };
const productImage = 'items/burger.svg';
const path = getImageSizeWithPath(productImage, size.width, size.height);

const meta: Meta<typeof ProductImage> = {
  title: 'Components/ProductImage',
  component: ProductImage,
  tags: ['autodocs'],
  argTypes: {
    path: { description: 'A whole address; wins over productImage', control: 'text' },
    productImage: { description: 'A name of the picture host', control: 'text' },
    width: { description: 'Width of the box', control: 'number' },
    height: { description: 'Height of the box', control: 'number' },
    hasBorder: { description: 'A thin line around the box', control: 'boolean' },
    isGreyScale: { description: 'Without colours', control: 'boolean' },
    borderRadius: { description: 'How round the corners are', control: 'number' },
    resizeMode: {
      description: 'How the picture fills the box',
      control: 'select',
      options: ['contain', 'cover', 'stretch', 'center'],
    },
    accessibilityLabel: { description: 'What a screen reader says', control: 'text' },
    testID: { description: 'How tests find it', control: 'text' },
  },
  args: size,
};

export default meta;

type Story = StoryObj<typeof ProductImage>;

export const Default: Story = {
  args: {
    path,
    isGreyScale: false,
    accessibilityLabel: 'Default Product Image',
    testID: 'product-image-default',
  },
};

export const GreyScaleImage: Story = {
  args: {
    path,
    isGreyScale: true,
    hasBorder: false,
    borderRadius: 2,
    accessibilityLabel: 'Greyscale Product Image',
    testID: 'product-image-greyscale',
  },
};

export const WithProductImageFallback: Story = {
  args: {
    productImage,
    hasBorder: true,
    borderRadius: 2,
    accessibilityLabel: 'Fallback Product Image',
    testID: 'product-image-fallback',
  },
};
