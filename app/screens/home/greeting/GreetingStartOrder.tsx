import { StartOrderRow } from '#/screens/home/StartOrderRow';

export const testIds = {
  greetingStartOrderView: 'GreetingStartOrder:View',
  greetingStartOrderText: 'GreetingStartOrder:Text',
  greetingStartOrderButton: 'GreetingStartOrder:Button',
} as const;

/** The way to an order within the greeting. */
export function GreetingStartOrder({ onPress }: { onPress: () => void }) {
  return (
    <StartOrderRow
      textColor="white"
      buttonType="primary"
      onPress={onPress}
      testID={testIds.greetingStartOrderView}
      textTestID={testIds.greetingStartOrderText}
      buttonTestID={testIds.greetingStartOrderButton}
    />
  );
}
