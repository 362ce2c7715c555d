import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DiscountResult } from '#/basket/basketTypes';
import { getBasketMessage } from '#/basket/basketValidity';
import type { BasketPhase, ValidationMessage } from '#/basket/basketValidity';
import { useBasket } from '#/basket/useBasket';
import { useBasketValidity } from '#/basket/useBasketValidity';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { useAnnouncement } from '#/core/device/useAnnouncement';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import { filterNonVendorDiscounts, mergeDiscountRulesWithErrors } from '#/discounts/discountNames';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import type { DiscountRule } from '#/discounts/discountTypes';
import { ErrorItem } from '#/ui-kit/components/cards/ErrorItem';
import { spacing } from '#/ui-kit/theme/theme';

type Warning = ValidationMessage & { translationKey?: string };

type Props = {
  phase?: BasketPhase;
  showWarnings?: boolean;
};

/** The refusals of promotions; those of members' discounts are told elsewhere. */
function warnOfPromotions(rules: DiscountRule[], refusals: DiscountResult[]): Warning[] {
  return filterNonVendorDiscounts(mergeDiscountRulesWithErrors(rules, refusals)).map(
    ({ error: { translationKey } }) => ({ type: 'N/A', translationKey }),
  );
}

function findRuleText(message: ValidationMessage): string | undefined {
  const text = getBasketMessage(message);
  return text === `basket.${message.type}` ? undefined : text;
}

function getMessage({ translationKey, ...message }: Warning): string {
  if (translationKey) return localizeString(errorKeyOf(translationKey, 'basket.DEFAULT'));
  return findRuleText(message) || message.msg || localizeString('basket.DEFAULT');
}

/** Why the basket can't be ordered, if `showWarnings` is set. */
export function BasketWarnings({ phase = 'basket', showWarnings = false }: Props) {
  const { basketValidationErrors } = useBasket();
  const { errors } = useBasketValidity(phase);
  const { enableBuyXGetYPromotions } = useConfig();
  const { discountRules } = useDiscounts();
  const { trackEvent } = useEventTracker();

  const warnings: Warning[] = [
    // Each error once: a product off the menu and a disruptive item out of its time have the same.
    ...new Set(errors),
    ...(enableBuyXGetYPromotions && discountRules
      ? warnOfPromotions(discountRules, basketValidationErrors)
      : []),
  ];

  const report = useEffectEvent(() => {
    for (const { type, msg } of warnings) {
      trackEvent(events.errorPopup, {
        form_status: 'Form Error',
        form_error_message: msg || type,
      });
    }
  });
  // Compared as text, as every drawing makes a new list.
  const content = JSON.stringify(warnings);
  useEffect(() => {
    if (showWarnings) report();
  }, [showWarnings, content]);

  const messages = showWarnings ? warnings.map(getMessage) : [];
  useAnnouncement(messages.join('. '));

  if (messages.length === 0) return null;
  return (
    <View role="alert" style={styles.list}>
      {messages.map((message, index) => (
        <ErrorItem key={index} message={message} iconSize={24} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.xSmall } });
