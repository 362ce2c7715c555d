import { createMotion, MotionView } from '#/core/platform/views/MotionView';
import { Circle, Svg } from '#/ui-kit/components/drawings/svg';
import { colors, themeColor, type AnyColorName } from '#/ui-kit/theme/theme';

export type SpinnerProps = {
  /** A colour value, used as written. */
  color?: string;
  colorName?: AnyColorName;
  size?: number;
  /** Milliseconds for each turn. */
  speed?: number;
  /** The ring's thickness as a percentage of its size. */
  strokeWidthPercent?: number;
  testID?: string;
};

const motion = createMotion({
  turn: {
    animationName: {
      from: { transform: [{ rotate: '-90deg' }] },
      to: { transform: [{ rotate: '270deg' }] },
    },
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
});

/** A turning ring that shows while something loads. */
export function Spinner({
  color,
  colorName,
  size = 50,
  speed = 1000,
  strokeWidthPercent,
  testID,
}: SpinnerProps) {
  const strokeWidth = strokeWidthPercent || 10;
  const radius = 50 - strokeWidth;
  const circumference = 2 * Math.PI * radius;
  return (
    <MotionView
      testID={testID}
      style={[
        motion.turn,
        { width: size, height: size, overflow: 'hidden', animationDuration: `${speed}ms` },
      ]}
    >
      <Svg width={size} height={size} viewBox="-50 -50 100 100">
        <Circle
          r={radius}
          fill="none"
          stroke={color || themeColor(colorName) || colors.primary}
          strokeWidth={strokeWidth}
          strokeDasharray={[circumference, circumference]}
          strokeDashoffset={circumference * 0.1}
        />
      </Svg>
    </MotionView>
  );
}
