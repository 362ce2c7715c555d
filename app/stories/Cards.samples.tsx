import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Samples } from '#/stories/samples';
import { CardElement } from '#/ui-kit/components/cards/CardElement';
import { ExpandingCard } from '#/ui-kit/components/cards/ExpandingCard';
import { SwipeableListItem } from '#/ui-kit/components/cards/SwipeableListItem';
import { Counter } from '#/ui-kit/components/choices/Counter';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

function press() {}

function Choices() {
  const [selected, setSelected] = useState('Collect');
  return ['Collect', 'Delivery'].map((name) => (
    <CardElement
      key={name}
      width="100%"
      isSelectable
      isSelected={name === selected}
      onTogglePress={() => setSelected(name)}
      showCheckBorder
      checkIconPosition="right"
      hasFooterSeparator
      footer={<Text type="medium">Ready in 10 minutes</Text>}
    >
      <Text type="titleSmall" my={3}>
        {name}
      </Text>
    </CardElement>
  ));
}

function Restaurant({ lock, initialExpanded }: { lock?: boolean; initialExpanded?: boolean }) {
  return (
    <ExpandingCard
      header={<Text type="titleSmall">Camden High Street</Text>}
      collapsed={<Text type="medium">Open until 23:00</Text>}
      footer={<Text type="small">1.2 miles away</Text>}
      orderHelpFooter={<Text type="medium">Any trouble with your order?</Text>}
      lock={lock}
      initialExpanded={initialExpanded}
      showShadow
      iconSize={24}
    >
      <Text type="medium">12 Camden High Street, London NW1 0JH</Text>
    </ExpandingCard>
  );
}

function SavedCards() {
  const [cards, setCards] = useState(['1234', '5678', '9012']);
  return cards.map((card) => (
    <SwipeableListItem
      key={card}
      deleteText="Delete"
      name={`**** ${card}`}
      isMuted={card === '5678'}
      onPress={press}
      onDelete={() => setCards(cards.filter((other) => other !== card))}
      testID={`savedCard:${card}`}
    >
      <View style={styles.savedCard}>
        <Text type="largeBold">**** {card}</Text>
        <Icon name="visa" size={40} />
      </View>
    </SwipeableListItem>
  ));
}

export const samples: Samples = {
  title: 'Cards',
  pieces: {
    'CardElement: choices': () => (
      <View style={styles.column}>
        <Choices />
      </View>
    ),
    'CardElement: plain': () => (
      <CardElement width="auto" height="auto" innerPadding={20}>
        <Text>Nothing matches your search</Text>
      </CardElement>
    ),
    ExpandingCard: () => (
      <View style={styles.column}>
        <Restaurant />
        <Restaurant initialExpanded />
        <Restaurant lock />
      </View>
    ),
    'Counter: icons': () => (
      <View style={styles.column}>
        <Counter useIcons />
        <Counter useIcons thin iconSize={24} spacing={2} textType="large" counterFontSize={16} />
        <Counter useIcons disabledIncrement disabledDecrement initialValue={3} />
      </View>
    ),
    'Counter: round buttons': () => (
      <View style={styles.column}>
        <Counter />
        <Counter isMobile buttonsSize={20} buttonsFontSize={16} counterFontSize={16} spacing={2} />
      </View>
    ),
    SwipeableListItem: () => (
      <View>
        <SavedCards />
      </View>
    ),
  },
};

const styles = StyleSheet.create({
  column: { gap: spacing.medium },
  savedCard: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing.medium,
  },
});
