import { useState } from 'react';

import { spaceBarPresses } from '#/ui-kit/components/layout/browserKeys';
import { View, type ViewProps } from '#/ui-kit/components/layout/View';
import {
  TabButtonContainer,
  TabButtonText,
  TabTriangle,
} from '#/ui-kit/galleryOnly/layout/TabButton';

type Props = Omit<ViewProps, 'children'> & {
  /** The labels; each must be different. */
  tabs: string[];
  onTabChange?: (index: number) => void;
  defaultSelected?: number;
};

/** A row of tabs; the selected one points at its content below. */
export function Tabs({ tabs, onTabChange, defaultSelected = 0, ...rowProps }: Props) {
  const [selectedIndex, setSelectedIndex] = useState(defaultSelected);
  return (
    <View flexDirection="row" accessibilityRole="tablist" {...rowProps}>
      {tabs.map((label, index) => {
        const selected = index === selectedIndex;
        return (
          <TabButtonContainer
            key={label}
            type="tertiary"
            selected={selected}
            isFirst={index === 0}
            isLast={index === tabs.length - 1}
            onPress={() => {
              setSelectedIndex(index);
              onTabChange?.(index);
            }}
            {...spaceBarPresses}
          >
            <TabButtonText selected={selected}>{label}</TabButtonText>
            {selected ? <TabTriangle /> : null}
          </TabButtonContainer>
        );
      })}
    </View>
  );
}
