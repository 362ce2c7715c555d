import BottomSheet, {
  useBottomSheet,
  useBottomSheetInternal,
  useBottomSheetSpringConfigs,
  type BottomSheetBackgroundProps,
  type BottomSheetProps,
} from '@gorhom/bottom-sheet';
import { createContext, use, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type AccessibilityActionEvent } from 'react-native';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { localizeString } from '#/core/texts/localizeString';
import { Close } from '#/ui-kit/components/buttons/Close';
import { closeDisc, ClosePressable } from '#/ui-kit/components/buttons/ClosePressable';
import { onBrowserKeyDown } from '#/ui-kit/components/layout/browserKeys';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { hexToRgba } from '#/ui-kit/theme/hexToRgba';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

/** Functions that move the drawer, such as `expand()` and `snapToIndex(0)`. */
export type BottomDrawerHandle = BottomSheet;

type HandleProps = {
  /** Shows a white bar with a close button instead of the handle. */
  hasCloseButtonHeader?: boolean;
  onClose?: () => void;
  onHandlePress?: () => void;
};

type Props = HandleProps &
  Pick<
    BottomSheetProps,
    | 'enablePanDownToClose'
    | 'enableDynamicSizing'
    | 'enableHandlePanningGesture'
    | 'enableContentPanningGesture'
    | 'onChange'
  > & {
    /** The heights at which the drawer can stay, the lowest first. */
    snapPoints: (string | number)[];
    initialIndex?: number;
    /** A change moves the drawer to that snap point. */
    currentIndex?: number;
    /**
     * Called when the drawer begins to move to a snap point, or a finger has brought it there. It
     * comes from -1 when it opens.
     */
    onAnimate?: (from: number, to: number) => void;
    springConfig?: Parameters<typeof useBottomSheetSpringConfigs>[0];
    children: ReactNode;
    ref?: Ref<BottomDrawerHandle>;
  };

type Position = {
  index: number;
  highestIndex: number;
  onMove: (from: number, to: number) => void;
};

const HandleContext = createContext<HandleProps & Position>({
  index: 0,
  highestIndex: 0,
  onMove: () => {},
});

/** A sheet at the bottom of the screen that the customer can drag between its snap points. */
export function BottomDrawer({
  initialIndex,
  currentIndex = initialIndex,
  springConfig = {},
  hasCloseButtonHeader = false,
  onClose,
  onHandlePress,
  onAnimate,
  enablePanDownToClose = true,
  enableDynamicSizing = false,
  enableHandlePanningGesture = true,
  enableContentPanningGesture = true,
  ...sheet
}: Props) {
  const animationConfigs = useBottomSheetSpringConfigs(springConfig);
  const [index, setIndex] = useState(currentIndex ?? 0);
  const handle = {
    hasCloseButtonHeader,
    onClose,
    onHandlePress,
    index,
    highestIndex: sheet.snapPoints.length - 1,
    onMove(from: number, to: number) {
      setIndex(to);
      onAnimate?.(from, to);
    },
  };
  return (
    <HandleContext value={handle}>
      <BottomSheet
        {...sheet}
        index={currentIndex}
        animationConfigs={animationConfigs}
        onClose={onClose}
        enablePanDownToClose={enablePanDownToClose}
        enableDynamicSizing={enableDynamicSizing}
        enableHandlePanningGesture={enableHandlePanningGesture}
        enableContentPanningGesture={enableContentPanningGesture}
        // Must stay the same component, as a new one would interrupt the drag.
        handleComponent={DrawerHandle}
        backgroundComponent={DrawerBackground}
        // An accessible sheet would hide its content from screen readers.
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
      />
    </HandleContext>
  );
}

function DrawerBackground({ style }: BottomSheetBackgroundProps) {
  const { hasCloseButtonHeader } = use(HandleContext);
  const corners = hasCloseButtonHeader ? styles.closeHeaderCorners : styles.barCorners;
  return <View pointerEvents="none" style={[style, styles.background, corners]} />;
}

/** The sheet's own events leave out a move that ends where the finger has brought it. */
function useMoves(onMove: Position['onMove']) {
  const { animatedAnimationState, animatedDetentsState, animatedIndex } = useBottomSheetInternal();
  const lastIndex = useSharedValue(-1);

  useAnimatedReaction(
    () => ({
      index: animatedAnimationState.get().nextIndex ?? animatedIndex.get(),
      snapPoints: animatedDetentsState.get().detents,
    }),
    ({ index, snapPoints }, previous) => {
      // Once the phone is turned, the snap points change before the drawer follows them.
      const isTurning = snapPoints !== previous?.snapPoints;
      if (isTurning || index < 0 || !Number.isInteger(index) || index === lastIndex.get()) return;
      scheduleOnRN(onMove, lastIndex.get(), index);
      lastIndex.set(index);
    },
  );
}

function DrawerHandle() {
  const { hasCloseButtonHeader, onClose, onHandlePress, index, highestIndex, onMove } =
    use(HandleContext);
  const { expand, collapse } = useBottomSheet();
  useMoves(onMove);

  if (hasCloseButtonHeader) {
    return (
      <View style={[styles.closeHeader, styles.closeHeaderCorners]}>
        <ClosePressable onPress={onClose} style={closeDisc}>
          <Close />
        </ClosePressable>
      </View>
    );
  }

  function onAccessibilityAction({ nativeEvent }: AccessibilityActionEvent) {
    if (nativeEvent.actionName === 'increment') expand();
    else collapse();
  }

  return (
    <Pressable
      accessibilityRole="adjustable"
      accessibilityLabel={localizeString('findRestaurant.listView')}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={onAccessibilityAction}
      aria-valuemin={0}
      aria-valuemax={highestIndex}
      aria-valuenow={index}
      {...onBrowserKeyDown(({ key }) => {
        if (key === 'ArrowUp') expand();
        if (key === 'ArrowDown') collapse();
      })}
      onPressIn={onHandlePress}
      // In a browser, `onPressIn` gets quick taps only if there is an `onPress`.
      onPress={() => {}}
      pressStyle={null}
    >
      <View style={styles.upwardShadowOnly}>
        <View style={[styles.bar, styles.barCorners]}>
          <View style={styles.grip} />
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  background: { backgroundColor: colors.backgroundColor },
  barCorners: {
    borderTopLeftRadius: borderRadius.medium,
    borderTopRightRadius: borderRadius.medium,
  },
  closeHeaderCorners: {
    borderTopLeftRadius: borderRadius.smallA,
    borderTopRightRadius: borderRadius.smallA,
  },
  closeHeader: {
    alignItems: 'flex-end',
    paddingTop: 20,
    paddingRight: spacing.medium,
    paddingBottom: spacing.xSmall,
    paddingLeft: spacing.medium,
    backgroundColor: colors.white,
  },
  upwardShadowOnly: { overflow: 'hidden', marginTop: -20, paddingTop: 20 },
  bar: {
    alignItems: 'center',
    paddingTop: spacing.medium,
    paddingBottom: spacing.medium,
    backgroundColor: colors.ivory,
    boxShadow: `0px -3px 2px ${hexToRgba(colors.primary, 0.24)}`,
  },
  grip: { width: 100, borderBottomWidth: 5, borderBottomColor: colors.gray, borderRadius: 10 },
});
