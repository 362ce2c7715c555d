import { StyleSheet, View, type ViewProps } from 'react-native';

import { getBoxShadow } from '#/ui-kit/theme/shadows';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

/** The space between a box's edge and its content. */
export const boxPadding = spacing.large;

/** The box of most dialogs. */
export function ModalInner({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.box, styles.border, style]} />;
}

type FixedWidthProps = ViewProps & {
  width: number;
  innerModalTransparent?: boolean;
  innerModalBorderTransparent?: boolean;
};

/** A centred box with a fixed width; narrower only on a narrow screen. */
export function ModalFixedWidth({
  width,
  innerModalTransparent = false,
  innerModalBorderTransparent = false,
  style,
  ...props
}: FixedWidthProps) {
  return (
    <ModalInner
      {...props}
      style={[
        styles.fixedWidth,
        { width },
        innerModalTransparent && styles.transparent,
        innerModalBorderTransparent && styles.borderTransparent,
        style,
      ]}
    />
  );
}

type EdgeProps = ViewProps & { backgroundColor?: string; modalMaxHeight?: number };

function edgeStyle({ backgroundColor = colors.white, modalMaxHeight }: EdgeProps) {
  return { backgroundColor, maxHeight: modalMaxHeight ?? styles.box.maxHeight };
}

/** The box of a modal that slides down from the top. */
export function ModalTopInner({ backgroundColor, modalMaxHeight, style, ...props }: EdgeProps) {
  const look = edgeStyle({ backgroundColor, modalMaxHeight });
  return <View {...props} style={[styles.box, styles.top, look, style]} />;
}

/** The box of a modal that slides up from the bottom. */
export function ModalBottomInner({ backgroundColor, modalMaxHeight, style, ...props }: EdgeProps) {
  const look = edgeStyle({ backgroundColor, modalMaxHeight });
  return <View {...props} style={[styles.box, styles.bottom, look, style]} />;
}

/** No box: the children are directly on the backdrop. */
export function ModalInnerOnlyContent({ style, ...props }: ViewProps) {
  return <View pointerEvents="box-none" {...props} style={[styles.onlyContent, style]} />;
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    // Leaves the status bar free, whatever the text size is.
    maxHeight: '92%',
    padding: boxPadding,
    borderRadius: borderRadius.smallA,
    backgroundColor: colors.white,
    ...getBoxShadow(),
  },
  border: { borderWidth: 1, borderColor: colors.darkestGray },
  fixedWidth: { alignSelf: 'center', maxWidth: '100%' },
  transparent: { backgroundColor: colors.transparent },
  borderTransparent: { borderColor: colors.transparent },
  // Margins instead of fixed positions, so that the boxes can move up for the keyboard.
  top: { marginTop: 50, marginBottom: 'auto' },
  bottom: { marginTop: 'auto' },
  onlyContent: { alignSelf: 'stretch' },
});
