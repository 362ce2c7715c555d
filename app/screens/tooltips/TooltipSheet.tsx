import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = PropsWithChildren<{ toolTipTitle?: string; onBack: () => void }>;

export const testIds = {
  ToolTip: 'ToolTip:Modal',
  TooltipTitle: 'Text:TooltipTitle',
  BackBtn: 'ToolTip:BackButton',
} as const;

/** The sheet at the bottom of the screen that every tooltip is shown in. */
export function ToolTipModal({ toolTipTitle, onBack, children }: Props) {
  const { height } = useWindowDimensions();
  return (
    <Modal
      isVisible
      isMobile
      onBackButtonPress={onBack}
      accessibilityLabel={toolTipTitle}
      style={styles.sheet}
      testID={testIds.ToolTip}
    >
      {toolTipTitle ? (
        <Text
          type="title"
          accessibilityRole="header"
          aria-level={1}
          textAlign="center"
          testID={testIds.TooltipTitle}
        >
          {toolTipTitle}
        </Text>
      ) : null}
      <ScrollView style={[styles.body, { maxHeight: height / 2 }]}>{children}</ScrollView>
      <Button
        type="secondary"
        text={localizeString('ProductScreen.back')}
        onPress={onBack}
        testID={testIds.BackBtn}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({
  sheet: { justifyContent: 'flex-end', margin: 0 },
  body: { flexGrow: 0, marginTop: spacing.medium, marginBottom: spacing.large },
});
