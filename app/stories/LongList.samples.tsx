import { FlatList } from 'react-native';

import type { Samples } from '#/stories/samples';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Card } from '#/ui-kit/components/layout/Card';
import { CardInner } from '#/ui-kit/components/layout/CardInner';
import { View } from '#/ui-kit/components/layout/View';
import { Text } from '#/ui-kit/components/texts/Text';

const rows = Array.from({ length: 300 }, (_, index) => `Meal ${index + 1}`);

function press() {}

function Row({ name }: { name: string }) {
  return (
    <Card showShadow m={2}>
      <CardInner>
        <Icon name="orderNow" colorName="secondary" />
        <View flex={1} mx={3}>
          <Text type="largeBold">{name}</Text>
          <Text type="medium" color="inactiveGray" numberOfLines={1}>
            Burger, fries and a drink
          </Text>
        </View>
        <Button text="Add" size="small" onPress={press} />
      </CardInner>
    </Card>
  );
}

export const samples: Samples = {
  title: 'Long list',
  pieces: {
    '300 rows': () => (
      <FlatList
        data={rows}
        keyExtractor={(name) => name}
        renderItem={({ item }) => <Row name={item} />}
        // Small batches keep a slow phone's scrolling free of long stops.
        maxToRenderPerBatch={2}
        style={{ height: 600 }}
        testID="longList"
      />
    ),
  },
};
