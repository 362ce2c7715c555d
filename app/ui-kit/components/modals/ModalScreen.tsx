import type { ReactNode } from 'react';
import { Dimensions, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoidingView } from '#/ui-kit/components/inputs/KeyboardAvoidingView';
import {
  ModalScreenHeader,
  type ModalScreenHeaderProps,
} from '#/ui-kit/components/modals/ModalScreenHeader';
import { borderRadius, colors } from '#/ui-kit/theme/theme';

type Props = ModalScreenHeaderProps & {
  children?: ReactNode;
  /** "normal" is a card in the middle, "wide" a sheet at the bottom. */
  type?: 'normal' | 'wide';
  /** The sheet's height as a percentage of the screen. */
  heightPercent?: number;
  /** Gives the card or sheet the ivory background of the app's screens. */
  isMobile?: boolean;
};

/** The body of a screen that opens over another one. */
export function ModalScreen({
  children,
  type = 'normal',
  heightPercent = 90,
  isMobile = false,
  ...header
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const fill = { backgroundColor: isMobile ? colors.backgroundColor : colors.white };

  if (type === 'wide') {
    return (
      <KeyboardAvoidingView keyboardVerticalOffset={0} style={styles.bottom}>
        <View
          style={[
            styles.sheet,
            fill,
            { height: `${heightPercent}%`, paddingBottom: padding + bottom },
          ]}
        >
          <ModalScreenHeader {...header} />
          {children}
        </View>
      </KeyboardAvoidingView>
    );
  }

  return (
    <View style={styles.middle}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={[styles.card, fill]}
        contentContainerStyle={styles.cardContent}
      >
        <ModalScreenHeader {...header} />
        {children}
        <View style={styles.end} />
      </ScrollView>
    </View>
  );
}

const window = Dimensions.get('window');

const padding = 20;

const styles = StyleSheet.create({
  bottom: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  sheet: {
    width: '100%',
    padding,
    borderTopLeftRadius: borderRadius.medium,
    borderTopRightRadius: borderRadius.medium,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '90%',
    maxHeight: window.height * 0.7,
    flexGrow: 0,
    borderRadius: borderRadius.medium,
  },
  cardContent: { justifyContent: 'center', padding },
  end: { height: 32 },
});
