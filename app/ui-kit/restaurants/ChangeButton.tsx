import { Button } from '#/ui-kit/components/buttons/Button';

type Props = {
  label: string;
  /** The label with what is changed, for those who don't see it beside the button. */
  accessibilityLabel?: string;
  onPress?: () => void;
  testID?: string;
};

/** Changes what stands beside it. */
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
