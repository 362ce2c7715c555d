import { BottomSheetFlatList, useBottomSheet, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

/**
 * Ends where the screen does, however low the drawer is. A wheel and the Tab key scroll the list
 * there, too, while a finger first pulls the drawer up.
 */
export function BottomDrawerList<T>(props: Parameters<typeof BottomSheetFlatList<T>>[0]) {
  const { animatedPosition } = useBottomSheet();
  const { animatedDetentsState } = useBottomSheetInternal();
  const aboveEdge = useAnimatedStyle(() => {
    const { highestDetentPosition: top = 0 } = animatedDetentsState.get();
    return { marginBottom: Math.max(0, animatedPosition.get() - top) };
  });
  return (
    <Animated.View style={[styles.list, aboveEdge]}>
      <BottomSheetFlatList {...props} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
