import { ScrollView, StyleSheet, View } from 'react-native';

import type { ScreenProps } from '#/navigation/routeParams';
import { useMenuData } from '#/ordering/useMenuData';
import { ViewBasketButton } from '#/screens/menu/ViewBasketButton';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors } from '#/ui-kit/theme/theme';

/** The menu as one long list. */
export function OrderMenuScreen(_: ScreenProps<'menu'>) {
  const sections = useMenuData();
  return (
    <View style={styles.screen}>
      <ScrollView>
        {sections.map(({ categoryId, title }) => (
          <Text key={categoryId} type="title">
            {title}
          </Text>
        ))}
      </ScrollView>
      <ViewBasketButton />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
});
