import { useEffect, useState, type PropsWithChildren } from 'react';
import { Keyboard } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

/** Fades out what it holds while the keyboard takes up the room. */
export function KeyboardToggleWithFade({ children }: PropsWithChildren) {
  const [isKeyboardOpen, setKeyboardOpen] = useState(false);

  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setKeyboardOpen(true)),
      Keyboard.addListener('keyboardDidHide', () => setKeyboardOpen(false)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  return (
    <Animated.View style={[styles.fading, { opacity: isKeyboardOpen ? 0 : 1 }]}>
      {children}
    </Animated.View>
  );
}

const styles = css.create({
  fading: { transitionProperty: 'opacity', transitionDuration: 200 },
});
