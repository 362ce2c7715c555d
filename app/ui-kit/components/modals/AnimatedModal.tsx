import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { createMotion, MotionView, useReducedMotion } from '#/core/platform/views/MotionView';
import { DoubleTapShield } from '#/ui-kit/components/layout/DoubleTapShield';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { ModalLayer } from '#/ui-kit/components/modals/ModalLayer';
import { addOpenModal } from '#/ui-kit/components/modals/openModals';

type ModalAnimation =
  'slideInUp' | 'slideOutDown' | 'slideInDown' | 'slideOutUp' | 'fadeIn' | 'fadeOutDown';

export type AnimatedModalProps = {
  isVisible: boolean;
  children?: ReactNode;
  animationIn?: ModalAnimation;
  animationOut?: ModalAnimation;
  backdropColor?: string;
  backdropOpacity?: number;
  onBackdropPress?: () => void;
  /** Called by Android's back button, and by the Escape key in a browser. */
  onBackButtonPress?: () => void;
  /** Called when a link is about to open a page beneath; by default `onBackButtonPress`. */
  onLinkOpen?: () => void;
  /** Called when the modal has opened. */
  onModalShow?: () => void;
  /** Called when the modal has closed, but not when it is unmounted while open. */
  onModalHide?: () => void;
  /** Hides the content during animations, for content that is slow to draw. */
  hideModalContentWhileAnimating?: boolean;
  /** Added to the style of the content area, which fills the screen except for a margin. */
  style?: StyleProp<ViewStyle>;
  /** The modal's name for screen readers. */
  accessibilityLabel?: string;
  testID?: string;
};

export const testIds = { backdrop: 'AnimatedModal:Backdrop' } as const;

const duration = 300;
// In ms. The start position has to be drawn before the animation begins.
const firstDrawing = 50;

const inPlace = { opacity: 1, transform: [{ translateY: '0%' }] } as const;
const below = { opacity: 1, transform: [{ translateY: '100%' }] } as const;
const above = { opacity: 1, transform: [{ translateY: '-100%' }] } as const;

/** The position and opacity of the content before it opens and after it has closed. */
const awayPoses = {
  slideInUp: below,
  slideOutDown: below,
  slideInDown: above,
  slideOutUp: above,
  fadeIn: { ...inPlace, opacity: 0 },
  fadeOutDown: { opacity: 0, transform: [{ translateY: '15%' }] },
} as const;

type Stage = 'gone' | 'waiting' | 'entered' | 'settled';

/** The modal's stage in its animations. It follows `isVisible`, even if that changes during one. */
function useStage(isVisible: boolean, onShow?: () => void, onHide?: () => void): Stage {
  const [stage, setStage] = useState<Stage>(isVisible ? 'waiting' : 'gone');
  const isGone = stage === 'gone';
  if (isVisible && isGone) setStage('waiting');

  const settle = useEffectEvent(() => {
    setStage('settled');
    onShow?.();
  });
  const leave = useEffectEvent(() => {
    setStage('gone');
    onHide?.();
  });

  useEffect(() => {
    if (isVisible) {
      const entering = setTimeout(() => setStage('entered'), firstDrawing);
      const settling = setTimeout(() => settle(), firstDrawing + duration);
      return () => {
        clearTimeout(entering);
        clearTimeout(settling);
      };
    }
    if (isGone) return;
    const leaving = setTimeout(() => leave(), duration);
    return () => clearTimeout(leaving);
  }, [isVisible, isGone]);

  return stage;
}

/** An animated layer over the whole app, with a backdrop behind its content. */
export function AnimatedModal({
  isVisible,
  children,
  animationIn = 'slideInUp',
  animationOut = 'slideOutDown',
  backdropColor = 'black',
  backdropOpacity = 0.7,
  onBackdropPress,
  onBackButtonPress,
  onLinkOpen = onBackButtonPress,
  onModalShow,
  onModalHide,
  hideModalContentWhileAnimating = false,
  style,
  accessibilityLabel,
  testID,
}: AnimatedModalProps) {
  const stage = useStage(isVisible, onModalShow, onModalHide);
  const isStill = useReducedMotion();

  const makeRoom = useEffectEvent(() => onLinkOpen?.());
  useEffect(() => (isVisible ? addOpenModal(() => makeRoom()) : undefined), [isVisible]);

  if (stage === 'gone') return null;

  const isIn = isVisible && stage !== 'waiting';
  const awayPose = awayPoses[isStill ? 'fadeIn' : stage === 'waiting' ? animationIn : animationOut];
  const showsContent = !hideModalContentWhileAnimating || (isVisible && stage === 'settled');
  return (
    <ModalLayer
      isOpen={isVisible}
      onRequestClose={isVisible ? onBackButtonPress : undefined}
      accessibilityLabel={accessibilityLabel}
    >
      <MotionView
        style={[
          StyleSheet.absoluteFill,
          motion.backdrop,
          { backgroundColor: backdropColor, opacity: isIn ? backdropOpacity : 0 },
        ]}
      >
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={isVisible ? onBackdropPress : undefined}
          style={styles.backdrop}
          testID={testIds.backdrop}
        />
      </MotionView>
      <MotionView
        // The modal can't be pressed while it closes.
        pointerEvents={isVisible ? 'box-none' : 'none'}
        style={[StyleSheet.absoluteFill, motion.content, isIn ? inPlace : awayPose]}
        testID={testID}
      >
        <View pointerEvents="box-none" style={[styles.content, style]}>
          {showsContent ? children : null}
        </View>
      </MotionView>
      {/* Anew for one that opens again while it closes, or changes in place and has another name. */}
      {isVisible ? <DoubleTapShield key={accessibilityLabel} /> : null}
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, cursor: 'auto' },
  content: { flex: 1, justifyContent: 'center', margin: '5%' },
});

const motion = createMotion({
  backdrop: { transitionProperty: 'opacity', transitionDuration: duration },
  content: {
    transitionProperty: ['opacity', 'transform'],
    transitionDuration: duration,
    transitionTimingFunction: 'ease-out',
  },
});
