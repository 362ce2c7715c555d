import { useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { onBrowserKeyDown, ownBrowserSwipes } from '#/ui-kit/components/layout/browserKeys';
import { borderRadius, colors } from '#/ui-kit/theme/theme';

export type SliderInputProps = {
  minimumValue?: number;
  maximumValue?: number;
  value?: number;
  /** The difference between two neighbouring values; 0 allows any value. */
  step?: number;
  disabled?: boolean;
  onSlidingStart?: (value: number) => void;
  onValueChange?: (value: number) => void;
  onSlidingComplete?: (value: number) => void;
  accessibilityLabel?: string;
  /** Describes a value for screen readers. */
  describeValue?: (value: number) => string;
};

/** A slider for touch, mouse, keyboard and screen readers. */
export function SliderInput({
  minimumValue = 0,
  maximumValue = 1,
  value = minimumValue,
  step = 0,
  disabled = false,
  onSlidingStart,
  onValueChange,
  onSlidingComplete,
  accessibilityLabel,
  describeValue = String,
}: SliderInputProps) {
  const [width, setWidth] = useState(0);
  const [draggedValue, setDraggedValue] = useState<number>();
  const left = useRef(0);

  const range = maximumValue - minimumValue;
  const isDisabled = disabled || !(range > 0);
  const shownValue = draggedValue ?? value;
  const filled = range > 0 ? clamp((shownValue - minimumValue) / range, 0, 1) : 0;
  const thumbLeft = filled * (width - thumbSize);

  function nearestValue(wanted: number) {
    const stepped = step
      ? minimumValue + Math.round((wanted - minimumValue) / step) * step
      : wanted;
    return clamp(stepped, minimumValue, maximumValue);
  }

  function valueAt({ nativeEvent }: GestureResponderEvent) {
    const x = nativeEvent.pageX - left.current - thumbSize / 2;
    return nearestValue(minimumValue + (x / (width - thumbSize)) * range);
  }

  function drag(next: number) {
    if (next === shownValue) return;
    setDraggedValue(next);
    onValueChange?.(next);
  }

  function finish(next: number) {
    drag(next);
    setDraggedValue(undefined);
    onSlidingComplete?.(next);
  }

  function choose(wanted: number) {
    const next = nearestValue(wanted);
    if (next === value) return;
    onSlidingStart?.(value);
    finish(next);
  }

  const keyStep = step || range / 10;

  return (
    <View
      ref={ownBrowserSwipes}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => {
        if (isDisabled) return;
        choose(value + (nativeEvent.actionName === 'increment' ? keyStep : -keyStep));
      }}
      aria-disabled={isDisabled}
      aria-valuemin={minimumValue}
      aria-valuemax={maximumValue}
      aria-valuenow={shownValue}
      aria-valuetext={describeValue(shownValue)}
      tabIndex={isDisabled ? -1 : 0}
      {...onBrowserKeyDown((event) => {
        const next = {
          ArrowRight: value + keyStep,
          ArrowUp: value + keyStep,
          ArrowLeft: value - keyStep,
          ArrowDown: value - keyStep,
          Home: minimumValue,
          End: maximumValue,
        }[event.key];
        if (next === undefined || isDisabled) return;
        event.preventDefault();
        choose(next);
      })}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => !isDisabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        left.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
        onSlidingStart?.(value);
        drag(valueAt(event));
      }}
      onResponderMove={(event) => drag(valueAt(event))}
      onResponderRelease={(event) => finish(valueAt(event))}
      // The page began to scroll, so the customer hasn't chosen a new value.
      onResponderTerminate={() => finish(value)}
      style={[styles.slider, isDisabled && styles.disabled]}
    >
      <View style={[styles.track, styles.rest]} />
      <View style={[styles.track, styles.filled, { width: thumbLeft + thumbSize / 2 }]} />
      <View style={[styles.thumb, { left: thumbLeft }]} />
    </View>
  );
}

function clamp(value: number, lowest: number, highest: number) {
  return Math.min(Math.max(value, lowest), highest);
}

const thumbSize = 14;
const height = 20;
/** How far above and below the slider a touch still counts, in pixels. */
const reach = 12;

const styles = StyleSheet.create({
  slider: {
    width: '100%',
    height: height + 2 * reach,
    marginTop: -reach,
    marginBottom: -reach,
    justifyContent: 'center',
    // A browser handles vertical scrolling here, and leaves horizontal movement to the slider.
    ...{ touchAction: 'pan-y' },
  },
  disabled: { opacity: 0.5 },
  track: {
    position: 'absolute',
    left: 0,
    height: 5,
    borderRadius: borderRadius.xxsB,
    pointerEvents: 'none',
  },
  rest: { right: 0, backgroundColor: colors.lightGray },
  filled: { backgroundColor: colors.secondary },
  thumb: {
    position: 'absolute',
    width: thumbSize,
    height: thumbSize,
    backgroundColor: colors.white,
    borderWidth: 2,
    borderColor: colors.black,
    borderRadius: borderRadius.xsC,
    pointerEvents: 'none',
  },
});
