import { Text } from '#/ui-kit/components/texts/Text';

/** The name of a screen in its header. */
export function HeaderTitle({ children }: { children: string }) {
  return (
    <Text type="subtitle" accessibilityRole="header" aria-level={1} numberOfLines={1}>
      {children}
    </Text>
  );
}
