/// <reference types="expo/types/metro-require" />
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Samples } from '#/stories/samples';
import { storyPieces, type StoryFile } from '#/stories/storyPieces';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

const files = require.context('.', false, /\.samples\.tsx$/);

const storyFiles = require.context('../ui-kit', true, /\.stories\.tsx$/);

const stories: Samples = {
  title: 'Stories',
  pieces: Object.assign(
    {},
    ...storyFiles.keys().map((file) => storyPieces(storyFiles<StoryFile>(file))),
  ),
};

const groups = files
  .keys()
  .sort()
  .map((file) => files<{ samples: Samples }>(file).samples)
  .concat(stories);

type Props = {
  /** Shows only the groups and pieces whose names hold this text. */
  filter?: string;
};

/** Every piece of the kit on one page, with its states. */
export function Gallery({ filter = '' }: Props) {
  const wanted = filter.toLowerCase();
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {groups.map(({ title, pieces }) => {
        const shown = Object.entries(pieces).filter(([name]) =>
          `${title} ${name}`.toLowerCase().includes(wanted),
        );
        if (shown.length === 0) return null;
        return (
          <View key={title} style={styles.group}>
            <Text type="title">{title}</Text>
            {shown.map(([name, Piece]) => (
              <View key={name} style={styles.piece}>
                <Text type="smallSemi" color="inactiveGray">
                  {name}
                </Text>
                <Piece />
              </View>
            ))}
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.backgroundColor },
  content: { padding: spacing.medium, gap: 40 },
  group: { gap: spacing.large },
  piece: { gap: spacing.xSmall },
});
