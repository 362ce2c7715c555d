import { StyleSheet, View } from 'react-native';

import { useVEXAFoundation } from '#/basket/useVEXAFoundation';
import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  container: 'Foundation:Container',
  buttonContainer: 'Foundation:ButtonContainer',
} as const;

/** Lets the customer give to the charity, as one more line of the order. */
export function VexaFoundationCard() {
  const { options, selectedOptionId, selectOption } = useVEXAFoundation();
  const title = localizeString('basket.foundationTitle');
  return (
    <View testID={testIds.container}>
      <Text type="title" accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <View style={styles.box}>
        <View style={styles.row}>
          <PlatformImage
            alt=""
            source={images.foundation}
            contentFit="contain"
            style={styles.logo}
          />
          <Text type="medium" style={styles.description}>
            {localizeString('basket.foundationDescription')}
          </Text>
        </View>
        <View
          accessibilityRole="radiogroup"
          accessibilityLabel={title}
          style={styles.options}
          testID={testIds.buttonContainer}
        >
          {options.map((option) => (
            <Button
              key={option.id}
              accessibilityRole="radio"
              aria-checked={option.id === selectedOptionId}
              type={option.id === selectedOptionId ? 'secondary' : 'transparent'}
              size="small"
              text={option.displayText}
              onPress={() => selectOption(option)}
              containerStyle={styles.option}
            />
          ))}
        </View>
        <Text type="small">{localizeString('basket.foundationCharityNumbers')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: spacing.medium },
  box: {
    gap: spacing.medium,
    padding: spacing.medium,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.disabled,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  logo: { flex: 2, aspectRatio: 1 },
  description: { flex: 5 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xSmall },
  option: { flexGrow: 1, minWidth: 56, paddingLeft: spacing.xSmall, paddingRight: spacing.xSmall },
});
