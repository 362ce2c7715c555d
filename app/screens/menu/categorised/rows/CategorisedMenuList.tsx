import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';

type Props<Row> = {
  rows: Row[];
  keyOf: (row: Row) => string;
  renderRow: (row: Row, index: number) => ReactElement;
  header?: ReactElement;
  footer?: ReactElement;
  /** In place of the rows when there are none. */
  whenEmpty?: ReactElement;
  /** The button to the basket floats over its end. */
  hasBasketButton: boolean;
};

/** A long list that draws a few rows at a time and scrolls with its header and footer. */
export function CategorisedMenuList<Row>({
  rows,
  keyOf,
  renderRow,
  header,
  footer,
  whenEmpty,
  hasBasketButton,
}: Props<Row>) {
  const list = useRef<FlatList<Row>>(null);
  useScrollToTop(list);
  const isLaidOut = useRef(false);

  // Firefox scrolls a new list to where the one was that it has replaced out of sight.
  function beginAtTop() {
    if (!isLaidOut.current) list.current?.scrollToOffset({ offset: 0, animated: false });
    isLaidOut.current = true;
  }

  return (
    <FlatList
      ref={list}
      onLayout={beginAtTop}
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => renderRow(item, index)}
      maxToRenderPerBatch={2}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={whenEmpty}
      contentContainerStyle={hasBasketButton && styles.withButton}
    />
  );
}

const styles = StyleSheet.create({
  withButton: { paddingBottom: 70 },
});
