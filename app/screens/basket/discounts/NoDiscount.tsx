import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { getBasketOfferItemAndKey } from '#/basket/totals/basketTotals';
import { useBasketDiscounts } from '#/basket/useBasketDiscounts';
import { events } from '#/core/analytics/events';
import type { EventParams } from '#/core/analytics/EventTracker';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { linkNames, modalNames } from '#/core/analytics/vocabularies';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { useProtectedScreen } from '#/navigation/actions/useProtectedScreen';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  container: 'View:NoDiscount',
  applyDiscount: 'Pressable:ApplyDiscount',
} as const;

const link = { link_name: linkNames.applyDiscount };
const prompt = { modal_screen_name: modalNames.warningInvalidItemsInBasket };

/** Offers to apply the member's discount, or to get one. */
export function NoDiscount() {
  const { navigate } = useNavigation();
  const { getIsOkToProceed } = useProtectedScreen();
  const { discountInstances } = useDiscounts();
  const { addBasketDiscounts } = useBasketDiscounts();
  const { displayAlert } = useAlert();
  const { trackEvent } = useEventTracker();

  function add(trackingParams: EventParams) {
    if (!addBasketDiscounts(discountInstances, trackingParams)) {
      navigate(ScreenNames.discountSelection);
    }
  }

  /** Asks before an offer leaves the basket to make room for the discount. */
  function askToRemoveItems() {
    trackEvent(events.popupView, {
      ...prompt,
      detailed_msg: 'discountBasket.invalidItemsPromptMessage',
    });
    displayAlert(ALERT_TYPE.WARNING_V2, {
      header: localizeString('discountBasket.invalidItemsPromptTitle'),
      message: localizeString('discountBasket.invalidItemsPromptMessage'),
      buttonText: localizeString('discountBasket.invalidItemsPromptPositiveButtonText'),
      actionCallback() {
        trackEvent(events.linkClicked, {
          ...prompt,
          ...link,
          detailed_msg: 'discountBasket.invalidItemsPromptPositiveButtonText',
        });
        add({ ...prompt, ...link });
      },
      closeButtonText: localizeString('discountBasket.invalidItemsPromptNegativeButtonText'),
      onCloseCallback: () =>
        trackEvent(events.linkClicked, {
          ...prompt,
          ...link,
          detailed_msg: 'discountBasket.invalidItemsPromptNegativeButtonText',
        }),
    });
  }

  function apply() {
    trackEvent(events.linkClicked, link);
    const { isLoggedIn, isVerified } = getIsOkToProceed();
    if (!isLoggedIn) navigate(ScreenNames.signUp, { goBack: true });
    else if (!isVerified) return;
    else if (getBasketOfferItemAndKey()) askToRemoveItems();
    else add(link);
  }

  return (
    <View style={styles.row} testID={testIds.container}>
      <Text type="subtitle">{localizeString('discountBasket.ctaPrompt')}</Text>
      <BaseLink
        linkText={localizeString('discountBasket.ctaApplyToOrder')}
        textColor={colors.error}
        onPress={apply}
        testID={testIds.applyDiscount}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xSmall },
});
