import { Button } from '#/ui-kit/components/buttons/Button';

type Props = {
  label: string;
  /** The label together with what it changes, for screen readers. */
  accessibilityLabel?: string;
  onPress?: () => void;
  testID?: string;
};

/** A small button that changes what is beside it. */
export function ChangeButton({ label, accessibilityLabel, onPress, testID }: Props) {
  return (
    <Button
      type="tertiary"
      size="xSmall"
      backgroundColor="transparent"
      text={label}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      testID={testID}
    />
  );
}
