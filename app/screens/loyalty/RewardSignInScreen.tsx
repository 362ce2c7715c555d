import { StyleSheet, View } from 'react-native';

import { ArcadeBucketFaded } from '#/screens/loyalty/ArcadeBucketFaded';
import { NeonArrows } from '#/screens/loyalty/NeonArrows';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  title: string;
  subTitle: string;
  description: string;
  buttonText: string;
  onPress: () => void;
};

/** Invites a guest into the arcade of rewards; stands on a dark ground. */
export function RewardSignInScreen({ title, subTitle, description, buttonText, onPress }: Props) {
  return (
    <View style={styles.box}>
      <ArcadeBucketFaded />
      <Text
        type="firaBold30"
        color="white"
        textAlign="center"
        accessibilityRole="header"
        numberOfLines={2}
        adjustsFontSizeToFit
      >
        {title.toLocaleUpperCase()}
      </Text>
      <Text type="subtitleLarge" color="white" textAlign="center">
        {subTitle.toLocaleUpperCase()}
      </Text>
      <Text type="medium" color="white" textAlign="center">
        {description}
      </Text>
      <View style={styles.row}>
        <NeonArrows />
        <View style={styles.button}>
          <Button text={buttonText} onPress={onPress} />
        </View>
        <NeonArrows shouldFlip />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', alignSelf: 'stretch', gap: spacing.medium },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    gap: spacing.xSmall,
  },
  button: { width: '50%' },
});
