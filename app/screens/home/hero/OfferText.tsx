import { StyleSheet, View } from 'react-native';

import { useUser } from '#/core/member/UserProvider';
import { CardSubText } from '#/screens/home/cards/CardSubText';
import type { HeroCard } from '#/screens/home/hero/heroCards';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = Pick<
  HeroCard,
  'title' | 'titleColor' | 'subText' | 'subtextColor' | 'icon' | 'iconColor'
>;

/** What an offer says under its picture; only guests are told the last line. */
export function OfferText({ title, titleColor, subText, subtextColor, icon, iconColor }: Props) {
  const { user } = useUser();
  return (
    <View style={styles.texts}>
      <Text type="subtitle" color={titleColor}>
        {title}
      </Text>
      {subText && !user ? (
        <CardSubText text={subText} textColor={subtextColor} icon={icon} iconColor={iconColor} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { marginTop: 10, marginLeft: 35, marginRight: 15 },
});
