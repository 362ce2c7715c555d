import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Skeleton } from '#/ui-kit/components/drawings/Skeleton';
import { borderRadius, spacing } from '#/ui-kit/theme/theme';

const places = ['first', 'second', 'third', 'fourth'];

/** Stands where a title and tiles will be, while nobody knows yet whether there are any. */
export function TilePlaceholders() {
  return (
    <View
      accessible
      role="progressbar"
      aria-label={localizeString('global.loading')}
      style={styles.box}
    >
      <Skeleton style={styles.title} />
      {places.map((place) => (
        <Skeleton key={place} style={styles.tile} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', flexWrap: 'wrap', gap: 18, padding: 19, paddingTop: spacing.large },
  title: { width: '100%', height: 30, borderRadius: borderRadius.xs },
  tile: { flexGrow: 1, width: '40%', height: 255, borderRadius: borderRadius.small },
});
