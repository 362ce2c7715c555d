import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Skeleton } from '#/ui-kit/components/drawings/Skeleton';
import { colors, spacing } from '#/ui-kit/theme/theme';

/** Stands where a message will be. */
export function SkeletonMessageScreen() {
  const { width } = useWindowDimensions();
  return (
    <View accessible role="progressbar" aria-label={localizeString('global.loading')}>
      <Skeleton style={[styles.block, { height: width + 30 }]} />
      <View style={styles.texts}>
        <Skeleton style={[styles.block, styles.date]} />
        <Skeleton style={[styles.block, styles.title]} />
        <Skeleton style={[styles.block, styles.body]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { backgroundColor: colors.lighterGray2 },
  texts: { gap: spacing.medium, marginTop: spacing.medium, marginHorizontal: spacing.xLarge },
  date: { width: 300, maxWidth: '100%', height: 18 },
  title: { height: 47 },
  body: { height: 200 },
});
