import { localizeString } from '#/core/texts/localizeString';
import { useLinkHandlers } from '#/navigation/actions/useLinkHandlers';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery } from '#/orderState/orderTypes';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors } from '#/ui-kit/theme/theme';

export const testIds = {
  container: 'TermsAndConditions:Container',
  termsLink: 'TermsAndConditions:TermsLink',
  privacyLink: 'TermsAndConditions:PrivacyLink',
  faqsLink: 'TermsAndConditions:FaqsLink',
} as const;

const collectTexts = {
  byPlacingYourOrder: 'checkout.byPlacingYourOrder',
  termsAndConditions: 'checkout.termsAndConditions',
  yourPersonalData: 'checkout.yourPersonalData',
  privacyPolicy: 'checkout.privacyPolicy',
  feesFaqs: 'checkout.feesFaqs',
  faqs: 'checkout.faqs',
};

const deliveryTexts: typeof collectTexts = {
  byPlacingYourOrder: 'checkoutVexaDelivery.byPlacingYourOrder',
  termsAndConditions: 'checkoutVexaDelivery.termsAndConditions',
  yourPersonalData: 'checkoutVexaDelivery.yourPersonalData',
  privacyPolicy: 'checkoutVexaDelivery.privacyPolicy',
  feesFaqs: 'checkoutVexaDelivery.feesFaqs',
  faqs: 'checkoutVexaDelivery.faqs',
};

/** What the customer agrees to by ordering, with links to read it. */
export function TermsAndConditions() {
  const { modeType } = useOrderTypeAdapter();
  const { onTerms, onPrivacy, onFaq } = useLinkHandlers();
  const texts = isDelivery(modeType) ? deliveryTexts : collectTexts;
  const read = (name: keyof typeof texts) => localizeString(texts[name]).trim();
  const look = { type: 'small', textColor: colors.inactiveGray } as const;

  return (
    <Text type="small" color="inactiveGray" testID={testIds.container}>
      {read('byPlacingYourOrder')}{' '}
      <BaseLink
        {...look}
        linkText={read('termsAndConditions')}
        onPress={onTerms}
        testID={testIds.termsLink}
      />{' '}
      {read('yourPersonalData')}{' '}
      <BaseLink
        {...look}
        linkText={read('privacyPolicy')}
        onPress={onPrivacy}
        testID={testIds.privacyLink}
      />{' '}
      {read('feesFaqs')}{' '}
      <BaseLink {...look} linkText={read('faqs')} onPress={onFaq} testID={testIds.faqsLink} />
    </Text>
  );
}
