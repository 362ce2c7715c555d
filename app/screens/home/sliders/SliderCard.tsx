import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { CardSubText } from '#/screens/home/cards/CardSubText';
import { SliderBadge } from '#/screens/home/cards/SliderBadge';
import type { SliderItem } from '#/screens/home/sliders/sliderItem';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius, colors } from '#/ui-kit/theme/theme';

export type SliderStyleProps = {
  /** Where the texts stand by the picture. */
  textPosition?: 'top' | 'bottom';
  /** The screen's width divided by that of a card. */
  screenRatio?: number;
};

type Props = SliderStyleProps & {
  item: SliderItem;
  onItemPress: (item: SliderItem) => void;
};

export const testIds = {
  SliderCardImagePathID: 'SliderCard:Image',
  SliderCardExpiryDateTextID: 'SliderCard:SliderCardExpiryDateText',
  SliderCardTitleTextID: 'SliderCard:SliderCardTitleText',
  SliderCardTitleSubTextID: 'SliderCard:SliderCardSubText',
  SliderCardPressableTestID: 'SliderCard:SliderCardPressable',
} as const;

const LARGEST = 275;

/** A square picture with a few words. */
export function SliderCard({ item, onItemPress, textPosition, screenRatio = 1.5 }: Props) {
  const { width } = useWindowDimensions();
  const size = Math.min(width / screenRatio, LARGEST);
  const { title, text, textColor, textWeight, subtext, badge } = item;

  const texts = (
    <View style={styles.texts}>
      <Text type="subtitle" style={styles.title} testID={testIds.SliderCardTitleTextID}>
        {title}
      </Text>
      {text ? (
        <Text
          type="small"
          color={textColor}
          fontWeight={textWeight}
          testID={testIds.SliderCardExpiryDateTextID}
        >
          {text}
        </Text>
      ) : null}
      {subtext ? (
        <View testID={testIds.SliderCardTitleSubTextID}>
          <CardSubText
            text={subtext}
            textColor={item.subtextColor}
            icon={item.icon}
            iconColor={item.iconColor}
          />
        </View>
      ) : null}
    </View>
  );

  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onItemPress(item)}
      style={{ width: size }}
      testID={testIds.SliderCardPressableTestID}
    >
      {textPosition === 'top' ? texts : null}
      <View style={[styles.pictureArea, { height: size }]}>
        <View style={styles.picture}>
          <PlatformImage
            alt=""
            source={item.image}
            contentFit="cover"
            style={StyleSheet.absoluteFill}
            testID={testIds.SliderCardImagePathID}
          />
          {badge ? (
            <SliderBadge textColor="white" color={badge.bgcolor}>
              {badge.text}
            </SliderBadge>
          ) : null}
        </View>
      </View>
      {textPosition === 'top' ? null : texts}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  texts: { marginHorizontal: 5 },
  title: { marginTop: 10 },
  pictureArea: { padding: 5 },
  picture: {
    flex: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.lighterGray2,
    borderRadius: borderRadius.xsE,
  },
});
