import type { ReactNode } from 'react';

import { selectColorName, selectIcon } from '#/ui-kit/components/choices/optionStyles';
import { RadioPressable } from '#/ui-kit/components/choices/RadioPressable';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { ItemIcon } from '#/ui-kit/components/drawings/ItemIcon';
import type { AggregatorName } from '#/ui-kit/components/texts/DictionaryUtils';
import type { Length } from '#/ui-kit/theme/lengths';
import { styleOf } from '#/ui-kit/theme/styleProps';
import type { AnyColorName } from '#/ui-kit/theme/theme';

type CardInputs = {
  iconActiveColorName?: AnyColorName;
  indicatorSize?: number;
  selected?: boolean;
  disabled?: boolean;
  disabledColorName?: AnyColorName;
  backgroundColorName?: AnyColorName;
  borderColorName?: AnyColorName;
  borderColorSelectedName?: AnyColorName;
  borderWidth?: number;
  ml?: Length;
  mr?: Length;
  pt?: Length;
  pb?: Length;
  pl?: Length;
  pr?: Length;
  onPress?: () => void;
};

/** The props that both cards for service types share. */
export type ServiceOptionInputs = CardInputs & {
  title?: string;
  description?: string;
  /** The colour name of all texts. */
  color?: AnyColorName;
  /** When the service type is available. */
  timespan?: string;
  timeMessage?: string;
  timeWarning?: string;
  aggregatorName?: AggregatorName;
};

type Props = CardInputs & {
  alignItems?: 'flex-start' | 'center';
  testID?: string;
  children: ReactNode;
};

/** The card of one service type to choose from, with its radio mark at the left. */
export function ServiceOptionCard({
  iconActiveColorName = 'green',
  indicatorSize = 26,
  selected = false,
  disabled = false,
  disabledColorName = 'darkGray',
  backgroundColorName = 'white',
  borderColorName = 'gray',
  borderColorSelectedName = 'primary',
  borderWidth = 1,
  ml = 4,
  mr = 4,
  pt = 3,
  pb = 3,
  pl = 3,
  pr = 3,
  onPress,
  alignItems = 'flex-start',
  testID,
  children,
}: Props) {
  const colorOf = (normal: AnyColorName, whenSelected: AnyColorName) =>
    selectColorName(normal, whenSelected, disabledColorName, disabled, selected);
  return (
    <RadioPressable
      checked={selected}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={styleOf({
        ...{ mt: 2, mb: 2, ml, mr, pt, pb, pl, pr },
        ...{ flexDirection: 'row', alignItems, alignSelf: 'stretch' },
        borderRadius: 8,
        borderWidth,
        borderColor: colorOf(borderColorName, borderColorSelectedName),
        backgroundColor: backgroundColorName,
      })}
    >
      <ItemIcon>
        <Icon
          name={selectIcon(disabled, selected)}
          size={indicatorSize}
          colorName={colorOf('black', iconActiveColorName)}
        />
      </ItemIcon>
      {children}
    </RadioPressable>
  );
}
