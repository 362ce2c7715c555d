import { StyleSheet, View } from 'react-native';

import { separateCountryCodeAndNumber } from '#/core/member/phone/phoneNumberUtils';
import { localizeString } from '#/core/texts/localizeString';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Verified } from '#/ui-kit/components/drawings/Verified';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = { number: 'Text:PhoneNumber', edit: 'Link:EditPhoneNumberLink' } as const;

type Props = { number?: string; isVerified: boolean; onEdit: () => void };

/** The member's phone number, which changes only through another verification. */
export function PhoneNumber({ number, isVerified, onEdit }: Props) {
  const { dialingCode, phoneNumber } = separateCountryCodeAndNumber(number);
  return (
    <View style={styles.block}>
      <Text type="small">{localizeString('signUpEmail.phoneNumberLabel')}*</Text>
      <View style={styles.row}>
        <Text testID={testIds.number}>{`${dialingCode} ${phoneNumber}`.trim()}</Text>
        {isVerified ? <Verified /> : null}
      </View>
      <View style={styles.link}>
        <BaseLink
          type="medium"
          textColor={colors.error}
          linkText={localizeString('accountScreen.editPhoneNumber')}
          onPress={onEdit}
          testID={testIds.edit}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.xSmall, marginBottom: spacing.large },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xSmall },
  link: { alignItems: 'flex-start' },
});
