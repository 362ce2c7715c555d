import { memo, useLayoutEffect, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { CounterRoundButton } from '#/ui-kit/components/choices/CounterRoundButton';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import type { AnyColorName, TypographyName } from '#/ui-kit/theme/theme';

export type CounterInputs = {
  /** The name of what is counted, for screen readers. */
  name?: string;
  /** The number to start from; a change of it replaces the current number. */
  initialValue?: number;
  /** The number that the parent holds. The counter always shows it and counts from it. */
  value?: number;
  min?: number;
  max?: number;
  onValueChange?: (value: number) => void;
  onPressIncrease?: (value: number) => void;
  onPressDecrease?: (value: number) => void;
  disabledIncrement?: boolean;
  disabledDecrement?: boolean;
  /** Shows icons instead of round buttons. */
  useIcons?: boolean;
  thin?: boolean;
  iconSize?: number;
  disabledIconColorName?: AnyColorName;
  buttonsSize?: number;
  buttonsFontSize?: number;
  counterFontSize?: number;
  textType?: TypographyName;
  /** The space on each side of the number, as a step of the space scale. */
  spacing?: number;
  isMobile?: boolean;
};

export const testIds = {
  increment: 'Counter:CounterIncrease',
  decrement: 'Counter:CounterDecrease',
  currentValue: 'Counter:ItemCounter',
} as const;

/** A number between a minus and a plus. */
export const Counter = memo(function Counter({
  name,
  initialValue = 1,
  value: ownersValue,
  min = 1,
  max = 9,
  onValueChange,
  onPressIncrease,
  onPressDecrease,
  disabledIncrement = false,
  disabledDecrement = false,
  useIcons = false,
  thin = false,
  iconSize = 40,
  disabledIconColorName = 'darkGray',
  buttonsSize = 50,
  buttonsFontSize = 24,
  counterFontSize = 24,
  textType = 'title',
  spacing = 4,
  isMobile = false,
}: CounterInputs) {
  const [reached, setReached] = useState(initialValue);
  const [startedFrom, setStartedFrom] = useState(initialValue);
  if (startedFrom !== initialValue) {
    setStartedFrom(initialValue);
    setReached(initialValue);
  }
  const value = ownersValue ?? reached;

  // A second press can come before React draws the first one, so counting uses this ref. Each press
  // redraws the counter, as the parent may have refused the step.
  const latest = useRef(value);
  const [, redraw] = useReducer((presses: number) => presses + 1, 0);
  useLayoutEffect(() => {
    latest.current = value;
  });

  function hold(next: number) {
    latest.current = next;
    onValueChange?.(next);
    setReached(next);
    redraw();
  }

  function increase() {
    const next = latest.current + 1;
    if (next > max) return;
    onPressIncrease?.(next);
    hold(next);
  }

  function decrease() {
    const next = latest.current - 1;
    if (next < min) return;
    onPressDecrease?.(next);
    hold(next);
  }

  const minus = {
    accessibilityLabel: name
      ? localizeString('accessibility.decreaseQuantityOf', { name })
      : localizeString('accessibility.decreaseQuantity'),
    disabled: disabledDecrement || value - 1 < min,
    onPress: decrease,
  };
  const plus = {
    accessibilityLabel: name
      ? localizeString('accessibility.increaseQuantityOf', { name })
      : localizeString('accessibility.increaseQuantity'),
    disabled: disabledIncrement || value + 1 > max,
    onPress: increase,
  };
  const icon = { size: iconSize, disabledColorName: disabledIconColorName };
  const round = { size: buttonsSize, fontSize: buttonsFontSize, isMobile };

  return (
    <View style={styles.row}>
      {useIcons ? (
        <Icon
          name={thin ? 'qtyMinusThin' : 'qtyMinus'}
          {...icon}
          {...minus}
          testID={testIds.decrement}
        />
      ) : (
        <CounterRoundButton label="-" {...round} {...minus} minSize={28} />
      )}
      <Text
        type={textType}
        paddingX={spacing}
        // In pixels, as a plain 8 would mean a step of the font-size scale.
        fontSize={`${counterFontSize}px`}
        aria-live="polite"
        testID={testIds.currentValue}
      >
        {value}
      </Text>
      {useIcons ? (
        <Icon
          name={thin ? 'qtyPlusThin' : 'qtyPlus'}
          {...icon}
          {...plus}
          testID={testIds.increment}
        />
      ) : (
        <CounterRoundButton label="+" {...round} {...plus} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
});
