import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { useDevMode } from '#/core/device/useDevMode';
import { FeedbackSurveyLinks } from '#/core/feedback/FeedbackSurveyLinks';
import { useMember } from '#/core/member/MemberProvider';
import { useUser } from '#/core/member/UserProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useHasOffersTab } from '#/navigation/tabs/useHasOffersTab';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useMessageCentre } from '#/providers/MessageCentreProvider';
import { CountBadge } from '#/screens/more/CountBadge';
import { useLogout } from '#/screens/more/useLogout';
import { useMoreNavigation } from '#/screens/more/useMoreNavigation';
import { VersionFooter } from '#/screens/more/VersionFooter';
import { spacing, type AnyColorName } from '#/ui-kit/theme/theme';
import { TrackedListItem } from '#/ui-kit/tracked/TrackedListItem';

type Row = {
  id: string;
  text: string;
  onPress: () => void;
  isShown?: boolean;
  color?: AnyColorName;
  /** How much is new there; shown in place of the arrow. */
  count?: number;
};

/** The More tab's menu: the member's own things, help and legal pages. */
export function MoreScreen() {
  const navigation = useNavigation();
  const config = useConfig();
  const hasOffersTab = useHasOffersTab();
  const { usabillaEnabled, feedbackFormId } = config.usabillaConfig;
  const { user, fetchUser } = useUser();
  const { refetchAddresses } = useMember();
  const { findRestaurant } = useTabOrderNavigate();
  const { count: unreadCount } = useMessageCentre();
  const { isDevMode, onTriggerPress } = useDevMode();
  const { logout } = useLogout();
  const { openForMember, openPage, openQrCode, whenOnline } = useMoreNavigation();

  function openAccount() {
    // The record is refreshed behind the open screen, however long that takes.
    if (openForMember(ScreenNames.account) && user) fetchUser(user);
  }

  function openAddressBook() {
    if (openForMember(ScreenNames.addressBook)) void refetchAddresses();
  }

  function openNutrition() {
    navigation.navigate(ScreenNames.pdfViewer, {
      title: localizeString('ProductScreen.nutritionLabel'),
      uri: EnvUtils.getEnvParam('links.nutritionInformation') ?? '',
    });
  }

  const groups: Row[][] = [
    [
      {
        id: 'MessageCentre',
        text: localizeString('more.messageCentre'),
        isShown: config.enableMessageCentre,
        count: unreadCount,
        onPress: () => void openForMember(ScreenNames.messageCentre),
      },
    ],
    [
      {
        id: 'FindRestaurant',
        text: localizeString('more.findRestaurant'),
        onPress: () => whenOnline(() => findRestaurant({ goHome: true })),
      },
      {
        id: 'QrCode',
        text: localizeString('yourReward.scanCode'),
        isShown: config.isLoyaltyAvailable,
        onPress: openQrCode,
      },
      {
        id: 'Rewards',
        text: localizeString('rewardsScreen.header'),
        isShown: hasOffersTab,
        onPress: () => navigation.navigate(ScreenNames.tabOffers),
      },
      {
        id: 'RecentOrders',
        text: localizeString('recents.orders'),
        onPress: () => navigation.navigate(ScreenNames.tabRecents),
      },
      {
        id: 'Developer',
        text: 'Developer',
        isShown: isDevMode,
        onPress: () => void openForMember(ScreenNames.developer),
      },
    ],
    [
      { id: 'YourAccount', text: localizeString('more.yourAccount'), onPress: openAccount },
      {
        id: 'AddressBook',
        text: localizeString('more.addressBook'),
        isShown: config.allowAddressBook,
        onPress: openAddressBook,
      },
      {
        id: 'Discounts',
        text: localizeString('more.discounts'),
        isShown:
          config.isEmployeeDiscountAvailable ||
          config.isStudentDiscountAvailable ||
          config.isBlueLightDiscountAvailable ||
          config.isDefenceDiscountAvailable,
        onPress: () => void openForMember(ScreenNames.discounts),
      },
      {
        id: 'SignOut',
        text: localizeString('more.signOut'),
        isShown: user !== null,
        color: 'error',
        onPress: () => void logout(),
      },
    ],
    [
      {
        id: 'Help',
        text: localizeString('more.help'),
        onPress: () => whenOnline(() => navigation.navigate(ScreenNames.help)),
      },
      {
        id: 'Feedback',
        text: localizeString('helpMenu.report'),
        isShown: usabillaEnabled && Boolean(feedbackFormId),
        onPress: () => FeedbackSurveyLinks.displayGetFeedbackForm(feedbackFormId),
      },
      {
        id: 'Survey',
        text: localizeString('more.survey'),
        onPress: () => openPage('more.survey', 'links.survey'),
      },
      {
        id: 'Nutrition',
        text: localizeString('more.nutrition'),
        onPress: () => whenOnline(openNutrition),
      },
      {
        id: 'TermsConditions',
        text: localizeString('more.terms'),
        onPress: () => openPage('more.terms', 'links.termsAndCondition'),
      },
      {
        id: 'Privacy',
        text: localizeString('more.privacy'),
        onPress: () => openPage('more.privacy', 'links.privacyPolicy'),
      },
    ],
  ];

  return (
    <ScrollView testID="MoreScreen:ScrollView">
      {groups
        .map((rows) => rows.filter(({ isShown = true }) => isShown))
        .filter((rows) => rows.length > 0)
        .map((rows, group) => (
          <View key={rows[0].id} style={styles.group}>
            {rows.map(({ id, text, color = 'primary', count = 0, onPress }, index) => (
              <TrackedListItem
                key={id}
                text={text}
                color={color}
                iconSize={24}
                iconHidden={count > 0}
                CustomElement={<CountBadge count={count} />}
                topDivider={group > 0 && index === 0}
                onPress={onPress}
                pressableTestID={`ListItem:${id}`}
              />
            ))}
          </View>
        ))}
      <VersionFooter isDevMode={isDevMode} onPress={onTriggerPress} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ group: { marginBottom: spacing.large } });
