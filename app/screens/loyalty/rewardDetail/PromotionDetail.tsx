import { useIsFocused } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import type { PromotionRouteParams } from '#/navigation/routeParams';
import { ChangedYourMindModal } from '#/ordering/itemValidator/ChangedYourMindModal';
import { OfferRow } from '#/screens/loyalty/OfferRow';
import { QrCode } from '#/screens/loyalty/qrCode/QrCode';
import { useBrightScreen } from '#/screens/loyalty/qrCode/useBrightScreen';
import { ChangeOrderChannelModal } from '#/screens/loyalty/rewardDetail/ChangeOrderChannelModal';
import { ShareSection } from '#/screens/loyalty/rewardDetail/ShareSection';
import { useRedemption } from '#/screens/loyalty/rewardDetail/useRedemption';
import { Button } from '#/ui-kit/components/buttons/Button';
import { ButtonBar } from '#/ui-kit/components/buttons/ButtonBar';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const OfferTestID = 'YourRewardScreen:Offer';
export const DescriptionTestId = 'YourRewardScreen:Description';
export const RedeemRewardButtonTestId = 'YourRewardScreen:Redeem';

/** A reward or offer, with the code for the counter and the button for an order in the app. */
export function PromotionDetail({ item, type }: PromotionRouteParams) {
  const { isMobileOrderingAvailable, isRewardSharingAvailable } = useConfig();
  const { redeem, modeQuestion, modalData, isModalVisibile } = useRedemption(item);
  const isReward = type === 'Reward';
  const hasCode = !item.isDelivery;
  useBrightScreen(useIsFocused() && hasCode);

  const canBeShared =
    isRewardSharingAvailable && item.isReward && item.isShareable && !item.isShared;
  const redeemText = item.isReward ? 'rewards.redeemReward' : 'rewards.redeemOffer';

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.upper} testID={OfferTestID}>
          {hasCode ? (
            <>
              <View style={styles.code}>
                <QrCode description={localizeString('yourReward.qrCodeHeader')} />
              </View>
              <Divider />
            </>
          ) : null}
          <View style={styles.row}>
            <OfferRow
              name={item.name}
              expirationText={item.expirationText}
              image={item.image}
              isReward={item.isReward}
              description={item.isOffer ? localizeString('rewards.singleOfferDescription') : ''}
            />
          </View>
          {canBeShared ? <ShareSection item={item} /> : null}
        </View>
        {item.description ? (
          <View style={styles.lower}>
            <Text type="subtitle" accessibilityRole="header">
              {localizeString(
                isReward ? 'yourReward.rewardDisplayHeader' : 'yourReward.offerDisplayHeader',
              )}
            </Text>
            <Text type="medium" testID={DescriptionTestId}>
              {item.description}
            </Text>
          </View>
        ) : null}
      </ScrollView>
      <ButtonBar>
        <Button
          text={localizeString(
            isMobileOrderingAvailable ? redeemText : 'global.mobileOrderNotAvailable',
          )}
          disabled={!isMobileOrderingAvailable}
          onPress={redeem}
          testID={RedeemRewardButtonTestId}
        />
      </ButtonBar>
      <ChangeOrderChannelModal {...modeQuestion} />
      <ChangedYourMindModal modalData={modalData} isModalVisible={isModalVisibile} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The last lines can be scrolled clear of the button.
  content: { paddingBottom: 80 },
  upper: { backgroundColor: colors.white },
  code: { minHeight: 360, justifyContent: 'center', paddingVertical: spacing.medium },
  row: { padding: spacing.medium },
  lower: { padding: spacing.medium, gap: spacing.xSmall },
});
