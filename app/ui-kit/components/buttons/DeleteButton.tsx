import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { ignoreBrowserRelease } from '#/ui-kit/components/layout/browserKeys';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, type ColorName } from '#/ui-kit/theme/theme';

type Props = {
  /** How far the row is open: 0 closed, 1 open. */
  progress: Animated.Value;
  text?: string;
  /** Called when the button has been held to the end. */
  onPress?: () => void;
};

export const testIds = {
  deleteIcon: 'DeleteButton:Icon',
} as const;

export const deleteButtonWidth = 80;
const holdDuration = 500;

/**
 * Deletes after being held for half a second, while red fills it from the left. Only for touch:
 * keyboards and screen readers can't hold a button, so the row gives them another way to delete.
 */
export function DeleteButton({ progress, text, onPress }: Props) {
  const [fill] = useState(() => new Animated.Value(0));
  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [deleteButtonWidth, 0],
  });

  function fillTo(toValue: number, duration: number) {
    Animated.timing(fill, { toValue, duration, useNativeDriver: false }).start();
  }

  function release() {
    fillTo(0, 300);
  }

  return (
    <Animated.View style={[styles.action, { transform: [{ translateX }] }]}>
      <Pressable
        accessible={false}
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        tabIndex={-1}
        delayLongPress={holdDuration}
        onPressIn={() => fillTo(85, holdDuration)}
        onPressOut={release}
        onLongPress={(event) => {
          release();
          ignoreBrowserRelease(event);
          onPress?.();
        }}
        style={styles.fill}
      >
        <Face color="secondary" text={text} />
        <Animated.View style={[styles.fill, styles.cover, { left: fill }]}>
          <Face color="available" text={text} iconTestID={testIds.deleteIcon} />
        </Animated.View>
      </Pressable>
    </Animated.View>
  );
}

type FaceProps = { color: ColorName; text?: string; iconTestID?: string };

function Face({ color, text, iconTestID }: FaceProps) {
  return (
    <View style={[styles.face, { backgroundColor: colors[color] }]}>
      <Icon name="trashCanOutline" size={24} colorName="white" testID={iconTestID} />
      <Text type="small" fontWeight="bold" color="white" textAlign="center">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  action: { width: deleteButtonWidth },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  cover: { overflow: 'hidden' },
  // Both faces are aligned to the right edge, so that the upper one can shrink from the left.
  face: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: deleteButtonWidth,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
