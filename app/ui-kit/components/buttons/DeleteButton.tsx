import { useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import Animated, { css, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { onBrowserKeyDown } from '#/ui-kit/components/layout/browserKeys';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, type ColorName } from '#/ui-kit/theme/theme';

type Props = {
  /** How far the row is open: 0 closed, 1 open. */
  progress: SharedValue<number>;
  text?: string;
  /** Called when the button has been held to the end. */
  onPress?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
};

export const testIds = {
  deleteIcon: 'DeleteButton:Icon',
} as const;

const width = 80;
const holdDuration = 500;

/** Deletes after it has been held for half a second, while it fills with red from the left. */
export function DeleteButton({ progress, text, onPress, onFocus, onBlur }: Props) {
  const [isHeld, setIsHeld] = useState(false);
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: width * (1 - progress.value) }],
  }));

  function release() {
    setIsHeld(false);
  }

  return (
    <Animated.View style={[styles.action, slide]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={text}
        // Screen readers and keyboards can't hold a button, and need no guard against a slip of
        // the finger: their press deletes at once.
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={() => onPress?.()}
        onPress={(event) => {
          if (isWithoutPointer(event)) onPress?.();
        }}
        {...pressesOnce}
        delayLongPress={holdDuration}
        onPressIn={() => setIsHeld(true)}
        onPressOut={release}
        onLongPress={() => {
          release();
          onPress?.();
        }}
        onFocus={onFocus}
        onBlur={onBlur}
        style={styles.fill}
      >
        <Face color="secondary" text={text} />
        <Animated.View
          style={[styles.fill, cover.still, isHeld ? cover.withdrawing : cover.returning]}
        >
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

/** Browsers report a press by key or screen reader as a click that no pointer made. */
function isWithoutPointer({ nativeEvent }: GestureResponderEvent): boolean {
  return 'detail' in nativeEvent && nativeEvent.detail === 0;
}

/** Keeps a key that is held down from pressing again and again. */
const pressesOnce = onBrowserKeyDown((event) => {
  if (event.repeat) event.preventDefault();
});

const styles = StyleSheet.create({
  action: { width },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  // Both faces hang on the right edge, so what covers one of them can give way from the left.
  face: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

const cover = css.create({
  still: {
    overflow: 'hidden',
    transitionProperty: 'left',
    transitionTimingFunction: 'ease-in-out',
  },
  withdrawing: { left: 85, transitionDuration: holdDuration },
  returning: { left: 0, transitionDuration: 300 },
});
