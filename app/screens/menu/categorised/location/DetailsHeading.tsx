import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { OpenDetailsIcon } from '#/screens/menu/categorised/location/OpenDetailsIcon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { children: string; testID: string; textTestID: string };

/** Says in a word where the order goes; a press shows the details. */
export function DetailsHeading({ children, testID, textTestID }: Props) {
  const { trackEvent } = useEventTracker();
  const { navigate } = useNavigation();

  function openDetails() {
    trackEvent(events.linkClicked, { link_name: 'expandRestaurantDetails' });
    navigate(ScreenNames.restaurantInformation);
  }

  return (
    <Pressable
      accessibilityRole="header"
      aria-level={2}
      hitSlop={8}
      onPress={openDetails}
      style={styles.heading}
      testID={testID}
    >
      <Text type="subtitle" numberOfLines={1} style={styles.text} testID={textTestID}>
        {children}
      </Text>
      <OpenDetailsIcon />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
});
