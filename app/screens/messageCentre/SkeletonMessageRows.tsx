import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Skeleton } from '#/ui-kit/components/drawings/Skeleton';
import { colors } from '#/ui-kit/theme/theme';

/** Stands where the messages of the inbox will be. */
export function SkeletonMessageRows({ numberOfRows }: { numberOfRows: number }) {
  return (
    <View accessible role="progressbar" aria-label={localizeString('global.loading')}>
      {Array.from({ length: numberOfRows }, (_, row) => (
        <Skeleton key={row} style={styles.row} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 90, marginVertical: 1, backgroundColor: colors.lighterGray2 },
});
