import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ScreenArea } from '#/ui-kit/components/layout/ScreenArea';
import { FormScrollContext } from '#/ui-kit/forms/formScroll';
import { KeyboardAvoidingViewComponent } from '#/ui-kit/forms/KeyboardAvoidingViewComponent';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** Replaces the container's default style. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Replaces the content's default style. */
  scrollViewStyle?: StyleProp<ViewStyle>;
  scrollViewRef?: Ref<ScrollView>;
  children?: ReactNode;
};

/** The frame of a screen with a form. It scrolls, and keeps the fields above the keyboard. */
export function FormWrapper({
  containerStyle = styles.container,
  scrollViewStyle = styles.content,
  scrollViewRef,
  children,
}: Props) {
  const scroll = useRef<ScrollView>(null);
  const start = useRef<View>(null);
  useImperativeHandle(scrollViewRef, () => scroll.current!);

  function scrollTo(field: View) {
    start.current?.measureInWindow((_x, top) =>
      field.measureInWindow((_left, y) => scroll.current?.scrollTo({ y: y - top })),
    );
  }

  return (
    <ScreenArea style={styles.safeArea}>
      <KeyboardAvoidingViewComponent style={containerStyle}>
        <ScrollView
          ref={scroll}
          // Otherwise the first press on a button would only close the keyboard.
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={scrollViewStyle}
        >
          <View ref={start} style={styles.start} />
          <FormScrollContext value={scrollTo}>{children}</FormScrollContext>
        </ScrollView>
      </KeyboardAvoidingViewComponent>
    </ScreenArea>
  );
}

const styles = StyleSheet.create({
  safeArea: { flex: 1 },
  container: {
    flex: 1,
    paddingTop: spacing.medium,
    paddingLeft: spacing.medium,
    paddingRight: spacing.medium,
    backgroundColor: colors.ivory,
  },
  start: { position: 'absolute', top: 0 },
  content: { paddingBottom: spacing.medium },
});
