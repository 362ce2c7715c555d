import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';

type Props = {
  isSelected: boolean;
  /** Shows an empty mark while the card isn't selected. */
  showBorder: boolean;
  position: 'left' | 'right';
  top?: number;
};

/** The round mark at a corner of a selectable card. */
export function CheckIcons({ isSelected, showBorder, position, top }: Props) {
  return (
    <View style={[styles.box, position === 'left' ? styles.left : styles.right, { top }]}>
      {isSelected ? (
        <Icon name="checkedRadioButton" size={40} />
      ) : showBorder ? (
        <Icon name="emptyRadioButton" size={40} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    zIndex: 999,
    width: 55,
    height: 55,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
  },
  left: { left: 0 },
  right: { right: 20 },
});
