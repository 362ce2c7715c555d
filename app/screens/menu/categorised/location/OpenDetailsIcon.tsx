import { Icon } from '#/ui-kit/components/drawings/Icon';

/** Tells that a press shows more about the restaurant. */
export function OpenDetailsIcon() {
  return <Icon name="chevronDown" size={20} colorName="secondary" />;
}
