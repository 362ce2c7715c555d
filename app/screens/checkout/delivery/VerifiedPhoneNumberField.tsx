import { View } from 'react-native';

import { DetailRow } from '#/screens/checkout/delivery/DetailRow';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  phoneNumber: string;
  fieldLabelText: string;
  bottomMessage: string;
};

export const testIds = { verifiedPhoneNumberView: 'View:VerifiedPhoneNumber' } as const;

/** A number that is known to reach the customer, and can't be changed here. */
export function VerifiedPhoneNumberField({ phoneNumber, fieldLabelText, bottomMessage }: Props) {
  return (
    <View testID={testIds.verifiedPhoneNumberView}>
      <DetailRow icon="collect" label={fieldLabelText}>
        {phoneNumber}
      </DetailRow>
      <Text type="small">{bottomMessage}</Text>
    </View>
  );
}
