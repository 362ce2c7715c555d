import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/ui-kit/components/buttons/Button';
import { ExpandingCard } from '#/ui-kit/components/cards/ExpandingCard';
import { Text } from '#/ui-kit/components/texts/Text';
import { OrderDetail, type OrderDetailProps } from '#/ui-kit/orders/OrderDetail';
import { OrderHelpFooter, type OrderHelpFooterProps } from '#/ui-kit/orders/OrderHelpFooter';
import {
  OrderSummary,
  testIds as summaryTestIds,
  type OrderSummaryProps,
} from '#/ui-kit/orders/OrderSummary';
import { spacing } from '#/ui-kit/theme/theme';

export type OrderSummaryCardProps = OrderSummaryProps &
  OrderDetailProps &
  OrderHelpFooterProps & {
    storeName?: string;
    orderStateBadge?: ReactNode;
    /** Without a text the card has no button. */
    buttonText?: string;
    buttonExtraText?: string;
    onButtonPress?: () => void;
    /** Keeps the card open. */
    lock?: boolean;
    /** Called with whether the card was open before the press. */
    onCardPress?: (wasExpanded: boolean) => void;
    onCardExpand?: () => void;
    onCardCollapse?: () => void;
  };

export const testIds = {
  ...summaryTestIds,
  OrderSummaryExpandingCard: 'OrderSummaryExpandingCard',
  OrderSummaryCardFooterButton: 'OrderSummaryCard:FooterButton',
} as const;

/** The summary of a placed order, which opens to show all its details. */
export function OrderSummaryCard({
  storeName,
  date,
  orderStateBadge,
  buttonText,
  buttonExtraText,
  onButtonPress = () => {},
  lock = false,
  onCardPress,
  onCardExpand,
  onCardCollapse,
  showFooterContactLink,
  footerHelpDescription,
  footerLinkFaqText,
  footerLinkContactUsText,
  onFooterFaqCtaPress,
  onFooterContactUsCtaPress,
  ...order
}: OrderSummaryCardProps) {
  return (
    <ExpandingCard
      header={
        <Text type="subtitle" accessibilityRole="header" fontWeight={700} color="oxbowBlack">
          {storeName}
        </Text>
      }
      collapsed={
        <View style={styles.summary}>
          {date ? <Text type="medium">{date}</Text> : null}
          {orderStateBadge}
          <OrderSummary {...order} />
        </View>
      }
      showCollapsedContentWhenExpanded
      orderHelpFooter={
        <OrderHelpFooter
          showFooterContactLink={showFooterContactLink}
          footerHelpDescription={footerHelpDescription}
          footerLinkFaqText={footerLinkFaqText}
          footerLinkContactUsText={footerLinkContactUsText}
          onFooterFaqCtaPress={onFooterFaqCtaPress}
          onFooterContactUsCtaPress={onFooterContactUsCtaPress}
        />
      }
      footer={
        buttonText ? (
          <Button
            type={order.liveOrder || order.isHomeReorder ? 'primary' : 'secondary'}
            text={buttonText}
            extraText={buttonExtraText}
            onPress={onButtonPress}
            containerStyle={styles.button}
            testID={testIds.OrderSummaryCardFooterButton}
          />
        ) : null
      }
      iconSize={24}
      initialExpanded={lock}
      lock={lock}
      onCardPress={onCardPress}
      onCardExpand={onCardExpand}
      onCardCollapse={onCardCollapse}
      testID={testIds.OrderSummaryExpandingCard}
    >
      <OrderDetail {...order} />
    </ExpandingCard>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: spacing.medium, marginBottom: spacing.xSmall },
  summary: { gap: spacing.xSmall },
});
