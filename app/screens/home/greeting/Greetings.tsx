import { StyleSheet, View } from 'react-native';

import type { UserRecord } from '#/core/member/userSlice';
import { localizeString } from '#/core/texts/localizeString';
import { GreetingHeader } from '#/screens/home/greeting/GreetingHeader';
import { GreetingStartOrder } from '#/screens/home/greeting/GreetingStartOrder';
import { GreetingSubHeader } from '#/screens/home/greeting/GreetingSubHeader';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** Null for a guest. */
  user: Pick<UserRecord, 'firstName'> | null;
  /** Nothing where there are no offers to lead to. */
  onOffersPress?: () => void;
  onSignUpPress: () => void;
  enableGreetingStartOrder?: boolean;
  /** "top" or "bottom"; with any other text there is no row to start an order. */
  greetingStartOrderPosition?: string;
  onStartOrderPress?: () => void;
};

/** Welcomes the customer, and offers to start an order. */
export function Greetings({
  user,
  onOffersPress,
  onSignUpPress,
  enableGreetingStartOrder,
  greetingStartOrderPosition,
  onStartOrderPress,
}: Props) {
  const position = enableGreetingStartOrder ? greetingStartOrderPosition : undefined;
  const startOrder = onStartOrderPress ? <GreetingStartOrder onPress={onStartOrderPress} /> : null;

  return (
    <View style={styles.greeting}>
      {position === 'top' ? startOrder : null}
      <GreetingHeader>
        {user
          ? `${localizeString('newHomeScreen.GreetingHeaderLoggedIn')} ${user.firstName ?? ''}`
          : localizeString('newHomeScreen.GreetingHeaderLoggedOut')}
      </GreetingHeader>
      {user && onOffersPress ? (
        <GreetingSubHeader onPress={onOffersPress}>
          {localizeString('newHomeScreen.GreetingSubHeaderLoggedIn')}
        </GreetingSubHeader>
      ) : null}
      {user ? null : (
        <GreetingSubHeader onPress={onSignUpPress}>
          {localizeString('newHomeScreen.GreetingSubHeaderLoggedOut')}
        </GreetingSubHeader>
      )}
      {position === 'bottom' ? startOrder : null}
    </View>
  );
}

const styles = StyleSheet.create({ greeting: { width: '100%', paddingBottom: spacing.small } });
