import type { Suggestion } from '#/ui-kit/components/inputs/SuggestionList';
import { Text } from '#/ui-kit/components/texts/Text';

/** One address that the look-up suggests. */
export function AddressResultRow({ item }: { item: Suggestion }) {
  return (
    <Text
      type="medium"
      color="darkestGray"
      style={{ fontSize: 12 }}
      testID={`AddressAutocomplete:SelectRow:${item.id}`}
    >
      {item.title}
    </Text>
  );
}
