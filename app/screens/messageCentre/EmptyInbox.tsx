import { StyleSheet } from 'react-native';

import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/texts/Text';
import { kitImages } from '#/ui-kit/kitImages';
import { spacing } from '#/ui-kit/theme/theme';

/** What the inbox shows when there is nothing in it. */
export function EmptyInbox() {
  return (
    <CenterContainer style={styles.box}>
      <PlatformImage
        alt=""
        source={kitImages.rockHands}
        contentFit="contain"
        style={styles.picture}
      />
      <Text type="subtitleLarge" color="darkestGray" textAlign="center" style={styles.header}>
        {localizeString('messageCentre.inboxEmptyHeader')}
      </Text>
      <Text type="medium" color="darkestGray" textAlign="center">
        {localizeString('messageCentre.inboxEmptySubTitle')}
      </Text>
    </CenterContainer>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, padding: spacing.medium },
  picture: { height: 130, aspectRatio: 1.2 },
  header: { marginTop: spacing.large, marginBottom: spacing.xSmall, fontSize: 32, lineHeight: 38 },
});
