import { Spacer } from '#/ui-kit/components/layout/Spacer';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { title: string; description: string };

/** What a list of options is about. */
export function SectionHeader({ title, description }: Props) {
  return (
    <>
      <Text type="title" accessibilityRole="header">
        {title}
      </Text>
      <Spacer mt={2} />
      <Text type="medium">{description}</Text>
      <Spacer mt={2} />
    </>
  );
}
