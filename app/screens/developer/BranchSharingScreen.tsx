import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { getProductImagePath } from '#/core/assets/images';
import { logError } from '#/core/logging/logger';
import { copyText } from '#/core/platform/otherApps/clipboard';
import { createRewardSharingUrl } from '#/loyalty/sharing/createRewardSharingUrl';
import { sampleReward } from '#/screens/developer/sampleReward';
import { Button } from '#/ui-kit/components/buttons/Button';
import { CustomTextInput } from '#/ui-kit/components/inputs/CustomTextInput';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

/** Makes links by which rewards are shared, for any promotion code. */
export function BranchSharingScreen() {
  const [promotionCode, setPromotionCode] = useState('123-abc-456');
  const [link, setLink] = useState('');

  async function generateLink() {
    try {
      const reward = {
        name: sampleReward.name,
        image: getProductImagePath(sampleReward.imagePath),
        promotionCode,
        isReward: true,
        isShareable: true,
        expiryDate: 12345,
      };
      setLink(await createRewardSharingUrl(reward));
    } catch (error) {
      logError(error);
    }
  }

  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <CustomTextInput
        label="Promotion Code"
        value={promotionCode}
        onChangeText={setPromotionCode}
        autoCapitalize="none"
        autoCorrect={false}
      />
      <Button text="Generate Link" size="small" onPress={() => void generateLink()} />
      <Pressable accessibilityRole="button" onPress={() => void copyText(link)}>
        <Text>Link (Press to copy): </Text>
        <Text>{link}</Text>
      </Pressable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { padding: spacing.medium, gap: spacing.medium } });
