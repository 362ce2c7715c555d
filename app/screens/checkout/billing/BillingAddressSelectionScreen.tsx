import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { useMember } from '#/core/member/MemberProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { AddressCard } from '#/ordering/addresses/AddressCard';
import { RecentAddressCard } from '#/ordering/addresses/RecentAddressCard';
import type { BillingAddress } from '#/payments/paymentTypes';
import { useRecentAddressStore } from '#/restaurants/addresses/recentAddressStore';
import { fromRecentAddress, fromSavedAddress } from '#/screens/checkout/billing/billingAddresses';
import { useReturnChoice } from '#/screens/checkout/useReturnChoice';
import { CtaCard } from '#/ui-kit/components/cards/CtaCard';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { generateBillingDetailsSchema } from '#/ui-kit/forms/schemas';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  enterBillingAddressButton: 'EnterBillingAddressButton:BillingAddressSelection',
  recentlyUsedAddressesContainer: 'RecentlyUsedAddressesContainer:BillingAddressSelection',
  savedAddressesContainer: 'SavedAddressesContainer:BillingAddressSelection',
} as const;

/** Asks for a new card's billing address, and offers the addresses that the app knows. */
export function BillingAddressSelectionScreen({
  route,
}: ScreenProps<ScreenNames.billingAddressSelection>) {
  const { onComplete, defaultValues } = route.params;
  const { navigate } = useNavigation();
  const { trackButtonClick, trackEvent } = useEventTracker();
  const { allowAddressBook, enableRecentAddresses } = useConfig();
  const { addresses } = useMember();
  const { recentAddresses } = useRecentAddressStore();
  const returnChoice = useReturnChoice(onComplete);

  const enter = (values?: Partial<BillingAddress>) =>
    navigate(ScreenNames.billingAddressEntry, { onComplete, defaultValues: values });

  function choose(address: Partial<BillingAddress>, type: 'recent' | 'saved') {
    const report = () => trackEvent(events.selectBillingAddress, { address_type: type });
    const { data: complete } = generateBillingDetailsSchema().safeParse(address);
    if (complete) {
      returnChoice(complete, report);
    } else {
      report();
      enter(address);
    }
  }

  function enterNewAddress() {
    trackButtonClick(actions.checkout.enterBillingAddress);
    enter(defaultValues);
  }

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <CtaCard
        textLeft={localizeString('checkout.enterBillingAddressButtonText')}
        iconName="qtyPlus"
        iconSize={22}
        onPress={enterNewAddress}
        testID={testIds.enterBillingAddressButton}
      />
      {enableRecentAddresses && recentAddresses.length > 0 ? (
        <View style={styles.group} testID={testIds.recentlyUsedAddressesContainer}>
          <Text type="subtitle" accessibilityRole="header">
            {localizeString('checkout.recentlyUsedAddressesTitle')}
          </Text>
          {recentAddresses.map((address) => (
            <RecentAddressCard
              key={address.id}
              address={address}
              onPress={() => choose(fromRecentAddress(address), 'recent')}
            />
          ))}
        </View>
      ) : null}
      {allowAddressBook ? (
        <View style={styles.group} testID={testIds.savedAddressesContainer}>
          <Text type="subtitle" accessibilityRole="header">
            {localizeString('checkout.savedAddressesTitle')}
          </Text>
          {addresses.map((address) => (
            <Pressable
              key={address.addressId}
              accessibilityRole="button"
              onPress={() => choose(fromSavedAddress(address), 'saved')}
            >
              <AddressCard address={address} />
            </Pressable>
          ))}
          <Text type="small" textAlign="center">
            {addresses.length > 0
              ? localizeString('checkout.savedAddressesHelpText')
              : localizeString('checkout.noSavedAddressesHelpText')}
          </Text>
        </View>
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  content: { gap: spacing.medium, padding: spacing.medium },
  group: { gap: spacing.xSmall },
});
