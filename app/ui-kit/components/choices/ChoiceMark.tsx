import { View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';

type Props = {
  checked: boolean;
  /** The colour of the checked mark, as a value. */
  color?: string;
};

/** The round mark of a check box. */
export function ChoiceMark({ checked, color }: Props) {
  // Without this view a long label would squeeze the icon.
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
