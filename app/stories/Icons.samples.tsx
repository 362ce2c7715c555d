import { View } from 'react-native';

import type { Samples } from '#/stories/samples';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Skeleton } from '#/ui-kit/components/drawings/Skeleton';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { Text } from '#/ui-kit/components/texts/Text';
import { IconNames } from '#/ui-kit/icons/iconNames';
import { spacing } from '#/ui-kit/theme/theme';

const row = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  gap: spacing.small,
  alignItems: 'center',
} as const;
const cell = { width: 62, alignItems: 'center', gap: 4 } as const;

function press() {}

export const samples: Samples = {
  title: 'Icons',
  pieces: {
    'Icon: names': () => (
      <View style={{ ...row, gap: spacing.xSmall, alignItems: 'flex-start' }}>
        {IconNames.map((name) => (
          <View key={name} style={cell}>
            <Icon name={name} size={32} />
            <Text type="small" fontSize={9} lineHeight={11} textAlign="center">
              {name}
            </Text>
          </View>
        ))}
      </View>
    ),
    'Icon: colours and states': () => (
      <View style={row}>
        <Icon name="vexa" colorName="" width={135} height={42} />
        <Icon name="home" colorName="error" />
        <Icon name="home" color="dodgerblue" />
        <Icon name="home" disabled />
        <Icon name="close" onPress={press} accessibilityLabel="Close" />
      </View>
    ),
    Skeleton: () => (
      <View style={row}>
        <Skeleton style={{ width: 120, height: 80, borderRadius: 10 }} />
        <Skeleton style={{ width: 200, height: 16 }} />
      </View>
    ),
    Spinner: () => (
      <View style={row}>
        <Spinner />
        <Spinner size={24} colorName="secondary" />
        <Spinner size={70} colorName="success" strokeWidthPercent={20} />
      </View>
    ),
  },
};
