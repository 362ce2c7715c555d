import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { BasketDisplayLine } from '#/basket/useBasket';
import { localizeString } from '#/core/texts/localizeString';
import { AddOn } from '#/screens/basket/lines/AddOn';
import { RemoveConfirmPrompt } from '#/screens/basket/lines/RemoveConfirmPrompt';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  basketItemKey: string;
  addOns: BasketDisplayLine[];
  lastItem: boolean;
  editable?: boolean;
  onRemove: () => void;
  /** Draws the line itself; `askToRemove` is for its button. */
  children: (askToRemove: () => void) => ReactNode;
};

/** A line with its add-ons below. Removing the line removes them, too, so it asks first. */
export function LineWithAddOns({
  basketItemKey,
  addOns,
  lastItem,
  editable = true,
  onRemove,
  children,
}: Props) {
  const [isVisible, setIsVisible] = useState(false);
  const hasAddOns = addOns.length > 0;

  function onConfirm(isConfirmed: boolean) {
    setIsVisible(false);
    if (isConfirmed) onRemove();
  }

  return (
    <View style={[styles.line, !lastItem && styles.bordered]}>
      {children(hasAddOns ? () => setIsVisible(true) : onRemove)}
      {hasAddOns ? (
        <View style={styles.addOns}>
          <Text type="subtitle" color="inactiveGray">
            {localizeString('basket.nestedAddOnsLabel')}
          </Text>
          {addOns.map((addOn) => (
            <AddOn
              key={addOn.basketItemKey}
              item={addOn}
              parentBasketKey={basketItemKey}
              editable={editable}
            />
          ))}
          <RemoveConfirmPrompt
            title={localizeString('basket.removeConfirmTitle')}
            body={localizeString('basket.removeConfirmBody')}
            yesLabel={localizeString('basket.removeYesButtonText')}
            noLabel={localizeString('basket.removeNoButtonText')}
            onConfirm={onConfirm}
            isVisible={isVisible}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { gap: spacing.medium },
  bordered: {
    paddingBottom: spacing.medium,
    marginBottom: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.lighterGray,
  },
  addOns: { gap: spacing.medium, paddingLeft: spacing.medium },
});
