import { View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  /** The key of its text. */
  label: string;
  value?: string | null;
  testID?: string;
};

/** One thing that the support team asks for. */
export function InformationSection({ label, value, testID }: Props) {
  if (!value) return null;
  return (
    <View testID={testID}>
      <Text type="largeBold">{localizeString(label)}</Text>
      <Text type="medium" selectable>
        {value}
      </Text>
    </View>
  );
}
