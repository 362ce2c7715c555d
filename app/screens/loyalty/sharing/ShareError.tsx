import { StackActions, useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { ArcadeBucketFaded } from '#/screens/loyalty/ArcadeBucketFaded';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** The texts' keys without their endings "Title" and "Description". */
  errorKey: string;
};

export const testIds = {
  view: 'View:RewardShareError',
  title: 'Text:ErrorTitle',
  description: 'Text:ErrorDescription',
  button: 'Button:Error',
} as const;

/** Tells why a friend's reward can't be had, and leads to what there is instead. */
export function ShareError({ errorKey }: Props) {
  const { dispatch } = useNavigation();
  const openOffers = () =>
    dispatch(StackActions.popTo(ScreenNames.rewardsAndOffers, { tab: 'offers' }));

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content} testID={testIds.view}>
      <ArcadeBucketFaded />
      <Text
        type="firaBold30"
        color="white"
        textAlign="center"
        accessibilityRole="header"
        testID={testIds.title}
      >
        {localizeString(`${errorKey}Title`, {}, 'uppercase')}
      </Text>
      <Text type="medium" color="white" textAlign="center" testID={testIds.description}>
        {localizeString(`${errorKey}Description`)}
      </Text>
      <Button
        text={localizeString('rewardShare.errorButtonText')}
        onPress={openOffers}
        testID={testIds.button}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.black },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.medium,
    padding: spacing.large,
  },
});
