import { StyleSheet, View } from 'react-native';

import type { MenuDisplayItem } from '#/menu/V10Menu';
import { isPromotionRow } from '#/ordering/menuSections';
import type { MenuRow, ShownSection } from '#/ordering/menuSections';
import { DisruptiveItems } from '#/screens/menu/disruptive/DisruptiveItems';
import { MenuProductRow } from '#/screens/menu/list/MenuProductRow';
import type { RowInCategory } from '#/screens/menu/search/useMenuSearch';
import { Text } from '#/ui-kit/components/texts/Text';
import { NewMenuListOffer } from '#/ui-kit/menu/NewMenuListOffer';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  section: ShownSection;
  isDisruptive: (row: MenuRow) => boolean;
  onItemPress: (row: RowInCategory) => void;
};

/** One category of the menu. */
export function MenuSection({ section, isDisruptive, onItemPress }: Props) {
  const { title, description, categoryId, data } = section;
  const disruptiveRows = data.filter((row): row is MenuDisplayItem => isDisruptive(row));
  const hasSlider = disruptiveRows.length > 1;
  const rows = hasSlider ? data.filter((row) => !isDisruptive(row)) : data;

  const press = (row: MenuRow) => onItemPress({ ...row, categoryId });

  function drawRow(row: MenuRow, index: number) {
    const props = { isLastChild: index === rows.length - 1, onPress: () => press(row) };
    if (isPromotionRow(row)) {
      return <NewMenuListOffer key={row.id ?? row.posItemId} {...row} {...props} />;
    }
    if (isDisruptive(row)) {
      return <DisruptiveItems key={row.key} rows={[row]} onItemPress={press} {...props} />;
    }
    return <MenuProductRow key={row.key} row={row} {...props} />;
  }

  return (
    <>
      <View style={styles.heading}>
        <Text type="title" accessibilityRole="header">
          {title}
        </Text>
        {description && description !== title ? <Text type="medium">{description}</Text> : null}
      </View>
      {rows.map(drawRow)}
      {hasSlider ? <DisruptiveItems rows={disruptiveRows} onItemPress={press} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { padding: spacing.medium },
});
