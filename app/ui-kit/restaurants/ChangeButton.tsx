import { Button } from '#/ui-kit/components/buttons/Button';

type Props = {
  label: string;
  onPress?: () => void;
  testID?: string;
};

/** Changes what stands beside it. */
export function ChangeButton({ label, onPress, testID }: Props) {
  return (
    <Button
      type="tertiary"
      size="xSmall"
      backgroundColor="transparent"
      text={label}
      onPress={onPress}
      testID={testID}
    />
  );
}
