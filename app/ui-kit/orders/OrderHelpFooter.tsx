import { StyleSheet, View } from 'react-native';

import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export type OrderHelpFooterProps = {
  footerHelpDescription?: string;
  footerLinkFaqText?: string;
  footerLinkContactUsText?: string;
  showFooterContactLink?: boolean;
  onFooterFaqCtaPress?: () => void;
  onFooterContactUsCtaPress?: () => void;
};

/** Tells the customer where to get help with an order. */
export function OrderHelpFooter({
  footerHelpDescription,
  footerLinkFaqText = '',
  footerLinkContactUsText = '',
  showFooterContactLink = false,
  onFooterFaqCtaPress = () => {},
  onFooterContactUsCtaPress = () => {},
}: OrderHelpFooterProps) {
  return (
    <View style={styles.footer}>
      <Text type="mediumSemi" style={styles.description}>
        {footerHelpDescription}
      </Text>
      <View style={styles.links}>
        {footerLinkFaqText ? (
          <BaseLink type="small" linkText={footerLinkFaqText} onPress={onFooterFaqCtaPress} />
        ) : null}
        {showFooterContactLink ? (
          <BaseLink
            type="small"
            linkText={footerLinkContactUsText}
            onPress={onFooterContactUsCtaPress}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: spacing.small,
  },
  description: { flexGrow: 1 },
  links: { flexDirection: 'row', gap: spacing.small },
});
