import type { ReactNode } from 'react';
import { Platform, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoidingView } from '#/ui-kit/components/inputs/KeyboardAvoidingView';
import { AnimatedModal, type AnimatedModalProps } from '#/ui-kit/components/modals/AnimatedModal';
import {
  boxPadding,
  ModalBottomInner,
  ModalFixedWidth,
  ModalInner,
  ModalInnerOnlyContent,
  ModalTopInner,
} from '#/ui-kit/components/modals/ModalInners';
import {
  ModalScreenHeader,
  type ModalScreenHeaderProps,
} from '#/ui-kit/components/modals/ModalScreenHeader';
import { colors } from '#/ui-kit/theme/theme';

export type ModalType = 'normal' | 'top' | 'bottom' | 'wide' | 'fixedWidth' | 'onlyContent';

export type ModalProps = Omit<AnimatedModalProps, 'backdropColor'> &
  Omit<ModalScreenHeaderProps, 'testID'> & {
    type?: ModalType;
    /** The width of the "fixedWidth" box. */
    width?: number;
    innerModalTransparent?: boolean;
    innerModalBorderTransparent?: boolean;
    /** Gives the "normal", "top" and "bottom" boxes the ivory background of the app's screens. */
    isMobile?: boolean;
    /** For the "top" and "bottom" boxes. */
    backgroundColor?: string;
    /** For the "top" and "bottom" boxes. */
    modalInnerMaxHeight?: number;
    avoidKeyboard?: boolean;
  };

export const testIds = {
  wideModal: 'Modal:Wide',
  modalInnerTop: 'Modal:InnerTop',
  modalInnerBottom: 'Modal:InnerBottom',
  modalScreenHeader: 'Modal:ScreenHeader',
  fixedWidth: 'Modal:FixedWidth',
  innerModal: 'Modal:Inner',
  keyboardAvoidView: 'Modal:KeyboardAvoidView',
  onlyContentModal: 'Modal:OnlyContent',
} as const;

const edgeAnimations = {
  top: { animationIn: 'slideInDown', animationOut: 'slideOutUp' },
  bottom: { animationIn: 'slideInUp', animationOut: 'slideOutDown' },
} as const;

type BoxProps = Omit<ModalProps, keyof AnimatedModalProps> & {
  children?: ReactNode;
  /** For a box at the bottom edge of the screen. */
  sheetStyle?: ViewStyle;
};

/** The box with its content, for all types but "wide". */
function ModalBox({
  type,
  children,
  title,
  onClose,
  smallerCloseIcon,
  width = 500,
  innerModalTransparent,
  innerModalBorderTransparent,
  isMobile = false,
  backgroundColor,
  modalInnerMaxHeight,
  sheetStyle,
}: BoxProps) {
  const content = (
    <>
      <ModalScreenHeader
        title={title}
        onClose={onClose}
        smallerCloseIcon={smallerCloseIcon}
        testID={testIds.modalScreenHeader}
      />
      {children}
    </>
  );
  const edgeLook = {
    backgroundColor: isMobile ? colors.backgroundColor : backgroundColor,
    modalMaxHeight: modalInnerMaxHeight,
  };

  switch (type) {
    case 'normal':
      return (
        <ModalInner
          style={[isMobile && styles.mobile, sheetStyle ?? styles.dialog]}
          testID={testIds.innerModal}
        >
          {content}
        </ModalInner>
      );
    case 'top':
      return (
        <ModalTopInner {...edgeLook} testID={testIds.modalInnerTop}>
          {content}
        </ModalTopInner>
      );
    case 'bottom':
      return (
        <ModalBottomInner {...edgeLook} style={sheetStyle} testID={testIds.modalInnerBottom}>
          {content}
        </ModalBottomInner>
      );
    case 'fixedWidth':
      return (
        <ModalFixedWidth
          width={width}
          innerModalTransparent={innerModalTransparent}
          innerModalBorderTransparent={innerModalBorderTransparent}
          testID={testIds.fixedWidth}
        >
          {content}
        </ModalFixedWidth>
      );
    case 'onlyContent':
      return (
        <ModalInnerOnlyContent testID={testIds.onlyContentModal}>{children}</ModalInnerOnlyContent>
      );
    default:
      return null;
  }
}

/** Whether the caller's style places the box at the bottom edge of the screen. */
function reachesLowerEdge(type: ModalType, style: ModalProps['style']): boolean {
  const { margin, marginBottom = margin, justifyContent } = StyleSheet.flatten(style) ?? {};
  return marginBottom === 0 && (type === 'bottom' || justifyContent === 'flex-end');
}

/** At the bottom edge a box has no border and no round corners, and is clear of the phone's bar. */
function useSheetStyle(): ViewStyle {
  const { bottom } = useSafeAreaInsets();
  return {
    borderWidth: 0,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
    paddingBottom: boxPadding + bottom,
  };
}

/** The modal behind all of the app's dialogs, prompts and sheets. */
export function Modal(props: ModalProps) {
  const {
    type = 'normal',
    isVisible,
    children,
    title,
    onClose,
    onBackdropPress,
    avoidKeyboard = false,
    style,
  } = props;
  const sheetStyle = useSheetStyle();
  const modal: AnimatedModalProps = {
    isVisible,
    animationIn: props.animationIn,
    animationOut: props.animationOut,
    hideModalContentWhileAnimating: props.hideModalContentWhileAnimating,
    onModalShow: props.onModalShow,
    onModalHide: props.onModalHide,
    onBackdropPress,
    // A modal that a press can close can also be closed with the back button.
    onBackButtonPress: props.onBackButtonPress ?? onClose ?? onBackdropPress,
    onLinkOpen: props.onLinkOpen,
    backdropColor: colors.primary,
    backdropOpacity: props.backdropOpacity ?? 0.8,
    accessibilityLabel: props.accessibilityLabel ?? title,
    testID: props.testID,
  };

  if (type === 'wide') {
    return (
      <AnimatedModal {...modal} style={[styles.wide, style]} testID={testIds.wideModal}>
        <ModalInner style={[styles.wideInner, sheetStyle]}>
          <ModalScreenHeader
            title={title}
            onClose={onClose}
            titleLineHeight={props.titleLineHeight}
            titleJustifyContent={props.titleJustifyContent}
            smallerCloseIcon={props.smallerCloseIcon}
            testID={testIds.modalScreenHeader}
          />
          {children}
        </ModalInner>
      </AnimatedModal>
    );
  }

  const box = (
    <ModalBox
      {...props}
      type={type}
      sheetStyle={reachesLowerEdge(type, style) ? sheetStyle : undefined}
    />
  );
  return (
    <AnimatedModal
      {...modal}
      {...(type === 'top' || type === 'bottom' ? edgeAnimations[type] : undefined)}
      style={style}
    >
      {avoidKeyboard ? (
        <KeyboardAvoidingView
          behavior="padding"
          pointerEvents="box-none"
          style={styles.avoidKeyboard}
          testID={testIds.keyboardAvoidView}
        >
          {box}
        </KeyboardAvoidingView>
      ) : (
        box
      )}
    </AnimatedModal>
  );
}

const styles = StyleSheet.create({
  wide: { margin: 0, marginTop: 72 },
  wideInner: { flex: 1, maxHeight: '100%' },
  mobile: { backgroundColor: colors.backgroundColor },
  // A browser has no status bar to leave free, and in a low window the button needs the room.
  dialog: Platform.OS === 'web' ? { maxHeight: '100%' } : {},
  avoidKeyboard: { flex: 1, justifyContent: 'center' },
});
