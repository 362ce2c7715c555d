import { StyleSheet, View } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { localizeString } from '#/core/texts/localizeString';
import { HEADER_HEIGHT } from '#/screens/finder/SearchHeader';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  isLocationDenied: boolean;
  hasSearched: boolean;
  hasNoResults: boolean;
  isSearching: boolean;
  isLoading: boolean;
};

export const testIds = {
  locationDeniedText: 'LocationDeniedSearchSection:Text',
  noResultText: 'NoResultsSection:Text',
} as const;

/** What there is to say in place of restaurants. */
export function SearchResultStatus({
  isLocationDenied,
  hasSearched,
  hasNoResults,
  isSearching,
  isLoading,
}: Props) {
  const isFirstSearch = isLoading && !isLocationDenied;
  return (
    <>
      {hasSearched || isSearching ? null : (
        <Message
          text={localizeString(
            isFirstSearch ? 'findARestaurant.loading' : 'findARestaurant.locationDeniedText',
          )}
          testID={isFirstSearch ? undefined : testIds.locationDeniedText}
        />
      )}
      {hasNoResults ? (
        <Message
          text={localizeString('findARestaurant.noSearchResultsLocationSearch')}
          testID={testIds.noResultText}
        />
      ) : null}
      {isSearching ? (
        <View style={styles.loading} aria-live="polite">
          <Text type="title" textAlign="center">
            {localizeString('findARestaurant.loading')}
          </Text>
        </View>
      ) : null}
    </>
  );
}

function Message({ text, testID }: { text: string; testID?: string }) {
  useAnnouncement(text);
  return (
    <View style={styles.message} aria-live="polite">
      <Text type="title" color="darkestGray" textAlign="center" testID={testID}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  message: { flex: 1, justifyContent: 'center', padding: spacing.large },
  loading: {
    position: 'absolute',
    // Over everything but the header.
    zIndex: 2,
    top: HEADER_HEIGHT,
    right: 0,
    bottom: 0,
    left: 0,
    justifyContent: 'flex-end',
    paddingBottom: 170,
    backgroundColor: colors.backgroundColor,
  },
});
