import { View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';

type Props = {
  checked: boolean;
  /** The colour value of the checked mark. */
  color?: string;
};

/** The round mark of a check box. */
export function ChoiceMark({ checked, color }: Props) {
  // The view keeps a long label from squeezing the glyph.
  return (
    <View>
      {checked ? (
        <Icon name="checkedRadioButton" color={color} />
      ) : (
        <Icon name="emptyRadioButton" />
      )}
    </View>
  );
}
