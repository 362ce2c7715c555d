import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { SearchOption } from '#/screens/finder/places/SearchOption';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  recents?: string[];
  selectRecentAddress: (text: string, index: number) => void;
};

export const testIds = {
  recentSearchesContainer: 'recentSearches:View',
  recentSearchesOption: 'recentSearches:Pressable',
} as const;

/** The places that led to a restaurant before. */
export function RecentSearches({ recents, selectRecentAddress }: Props) {
  if (!recents?.length) return null;
  return (
    <View testID={testIds.recentSearchesContainer}>
      <Divider />
      <Text type="mediumSemi" style={styles.heading}>
        {localizeString('findARestaurant.recentlySearched')}
      </Text>
      {recents.map((text, index) => (
        <SearchOption
          key={text}
          onPress={() => selectRecentAddress(text, index)}
          testID={testIds.recentSearchesOption}
        >
          <Text>{text}</Text>
        </SearchOption>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { paddingTop: spacing.small, paddingHorizontal: spacing.medium },
});
