/*
 * Shows one option that either searches at the phone's position or, while the permission is
 * missing, leads to granting it. The disabled prop picks the handler, the icon, the colour and the
 * text together.
 */
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { SearchOption } from '#/screens/finder/places/SearchOption';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  /** Whether the permission for the location is missing; a press then leads to it. */
  disabled: boolean;
  /**
   * Called only while disabled is false; onPressEnableMyLocation takes the press otherwise.
   */
  onPressUseLocation: () => void;
  onPressEnableMyLocation: () => void;
};

export const testIds = {
  locationOptionContainer: 'locationOption:View',
  locationOptionButton: 'locationOption:Pressable',
} as const;

/** Searches where the phone is, or leads to the permission for it. */
export function LocationOption({ disabled, onPressUseLocation, onPressEnableMyLocation }: Props) {
  // Shared by the icon and the text. Despite its name, disabled leaves the option pressable, and
  // the error colour points to what is missing.
  const color = disabled ? 'error' : 'infoDarkBlue';
  return (
    <View testID={testIds.locationOptionContainer}>
      <SearchOption
        onPress={disabled ? onPressEnableMyLocation : onPressUseLocation}
        testID={testIds.locationOptionButton}
      >
        <Icon name={disabled ? 'newErrorOutline' : 'myLocation'} colorName={color} />
        <Text color={color} style={styles.text}>
          {localizeString(
            disabled ? 'findARestaurant.enableMyLocation' : 'findARestaurant.useMyLocation',
          )}
        </Text>
        <Icon name="arrowRight" colorName="darkGray" />
      </SearchOption>
    </View>
  );
}

/**
 * The text takes the free width, which pushes the arrow to the far edge.
 */
const styles = StyleSheet.create({ text: { flex: 1 } });
