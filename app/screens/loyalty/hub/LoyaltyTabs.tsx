import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { spaceBarPresses } from '#/ui-kit/components/layout/browserKeys';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors } from '#/ui-kit/theme/theme';

type Tab = { name: string; label: string; Screen: ComponentType };

type Props = { tabs: Tab[]; selected: string; onSelect: (name: string) => void };

/** A row of tabs over the screen of the selected one. */
export function LoyaltyTabs({ tabs, selected, onSelect }: Props) {
  const Screen = tabs.find(({ name }) => name === selected)?.Screen;
  return (
    <View style={styles.screen}>
      <View role="tablist" style={styles.row}>
        {tabs.map(({ name, label }) => {
          const isSelected = name === selected;
          return (
            <Pressable
              key={name}
              role="tab"
              aria-selected={isSelected}
              onPress={() => onSelect(name)}
              style={[styles.tab, isSelected && styles.selected]}
              {...spaceBarPresses}
            >
              <Text type="subtitle" color={isSelected ? 'secondary' : 'primary'}>
                {label}
              </Text>
            </Pressable>
          );
        })}
      </View>
      {Screen ? <Screen /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  row: { flexDirection: 'row', justifyContent: 'space-evenly', backgroundColor: colors.white },
  tab: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 78,
    minHeight: 44,
    borderBottomWidth: 3,
    borderBottomColor: colors.white,
  },
  selected: { borderBottomColor: colors.secondary },
});
