import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormWrapper } from '#/ui-kit/forms/FormWrapper';
import { kitImages } from '#/ui-kit/kitImages';
import { spacing } from '#/ui-kit/theme/theme';
import { useMaxPictureHeight } from '#/ui-kit/theme/useMaxPictureHeight';

type Props = {
  title: string;
  instructions: string;
  /** The way to the other of the two screens: a question, and the words to press. */
  question: string;
  linkText: string;
  onLinkPress: () => void;
  linkTestID?: string;
  children: ReactNode;
};

/** What the start of a sign-up and the sign-in by e-mail have in common. */
export function SignInFrame({
  title,
  instructions,
  question,
  linkText,
  onLinkPress,
  linkTestID,
  children,
}: Props) {
  // Not while a field is used: the phone's keyboard makes a browser's window lower.
  const [maxHeight] = useState(useMaxPictureHeight());
  return (
    <FormWrapper>
      <Text type="title" accessibilityRole="header" textAlign="center">
        {title}
      </Text>
      <Text type="medium" textAlign="center" style={styles.instructions}>
        {instructions}
      </Text>
      <PlatformImage
        alt=""
        source={kitImages.chooseLocation}
        contentFit="contain"
        style={[styles.picture, { maxHeight }]}
      />
      {children}
      <View style={styles.link}>
        <Text type="medium">{question}</Text>
        <BaseLink type="medium" linkText={linkText} onPress={onLinkPress} testID={linkTestID} />
      </View>
    </FormWrapper>
  );
}

const styles = StyleSheet.create({
  instructions: { marginTop: spacing.xSmall },
  picture: {
    width: '80%',
    aspectRatio: 1 / 0.63,
    alignSelf: 'center',
    marginVertical: spacing.medium,
  },
  link: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 4,
    marginTop: spacing.large,
  },
});
