import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { PlatformImage, type ImageProps } from '#/core/platform/views/PlatformImage';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { scale } from '#/ui-kit/theme/scale';
import { spacing, type AnyColorName } from '#/ui-kit/theme/theme';

export type InformationBoxProps = {
  image?: ImageProps['source'];
  icon?: { name: IconName; color: AnyColorName };
  /** Shows only without a picture or icon. */
  spinner?: boolean;
  titleText?: string;
  descriptionText?: string;
  children?: ReactNode;
};

export const testIds = {
  image: 'Image:InformationBox',
  icon: 'Icon:LoadingModal',
  spinner: 'Spinner:LoadingModal',
  titleText: 'Text:Title',
  descriptionText: 'Text:Description',
} as const;

function Picture({ image, icon, spinner }: InformationBoxProps) {
  if (image) {
    return (
      <PlatformImage
        alt=""
        source={image}
        contentFit="contain"
        style={styles.image}
        testID={testIds.image}
      />
    );
  }
  if (icon) {
    return <Icon name={icon.name} colorName={icon.color} size={70} testID={testIds.icon} />;
  }
  return spinner ? <Spinner colorName="success" size={70} testID={testIds.spinner} /> : null;
}

/** Tells what is happening: a picture, icon or spinner above a title, a text and buttons. */
export function InformationBox({
  image,
  icon,
  spinner = true,
  titleText,
  descriptionText,
  children,
}: InformationBoxProps) {
  // The text often changes without a press, so screen readers have to be told.
  useAnnouncement(titleText);
  return (
    <View style={styles.box}>
      <View style={styles.picture}>
        <Picture image={image} icon={icon} spinner={spinner} />
      </View>
      <View role="status" style={styles.texts}>
        {titleText ? (
          <Text
            type="title"
            accessibilityRole="header"
            style={styles.text}
            testID={testIds.titleText}
          >
            {titleText}
          </Text>
        ) : null}
        {descriptionText ? (
          <Text type="medium" style={styles.text} testID={testIds.descriptionText}>
            {descriptionText}
          </Text>
        ) : null}
      </View>
      {children ? <View style={styles.children}>{children}</View> : null}
    </View>
  );
}

const windowHeight = Dimensions.get('window').height;

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', padding: 20 },
  picture: { paddingBottom: spacing.small },
  // 60 % of the window's width; in a browser, of the phone-wide column.
  image: { width: scale(0.6 * 414), height: windowHeight * 0.3 },
  texts: { alignItems: 'center' },
  text: { paddingTop: spacing.small, textAlign: 'center' },
  children: { width: '100%', gap: spacing.medium, paddingTop: spacing.large },
});
