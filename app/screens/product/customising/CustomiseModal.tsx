import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { roundMoney } from '#/core/market/roundMoney';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ActiveModifiers } from '#/menu/product/useMenuItem';
import { ModifierSection } from '#/screens/product/customising/ModifierSection';
import { SheetButton } from '#/screens/product/customising/SheetButton';
import { useLastShown } from '#/core/hooks/useLastShown';
import { MealModifierModalButton } from '#/ui-kit/components/meals/MealModifierModalButton';
import { Modal } from '#/ui-kit/components/modals/Modal';

type Props = {
  /** What is being customised; null while the modal is closed. */
  modifier: ActiveModifiers | null;
  /** Takes the `modifierObjectKey` of each modifier that the product will have. */
  onPressConfirm: (optionKeys: string[]) => void;
  onPressClose: () => void;
};

export const testIds = { button: 'MealModifierModalButton:Button' } as const;

/** Lets the customer choose the modifiers of a product. */
export function CustomiseModal({ modifier, onPressConfirm, onPressClose }: Props) {
  const { trackPreviousScreenView } = useEventTracker();
  const shown = useLastShown(modifier);

  function close() {
    trackPreviousScreenView();
    onPressClose();
  }

  return (
    <Modal
      type="wide"
      isVisible={modifier !== null}
      title={`${localizeString('ProductScreen.changeModifierHeader')} ${shown?.type ?? ''}`}
      titleLineHeight={23}
      smallerCloseIcon
      onClose={close}
      onBackButtonPress={onPressClose}
    >
      {shown ? (
        <Options modifier={shown} onPressConfirm={onPressConfirm} onPressClose={onPressClose} />
      ) : null}
    </Modal>
  );
}

type OptionsProps = Omit<Props, 'modifier'> & { modifier: ActiveModifiers };

function Options({ modifier, onPressConfirm, onPressClose }: OptionsProps) {
  const { options, selectedModifiers, type } = modifier;
  const { trackEvent, trackScreenView, trackPreviousScreenView } = useEventTracker();
  const displayPrice = useDisplayPrice();
  const [selectedModifierKeys, setSelectedModifierKeys] = useState(selectedModifiers);

  const trackView = useEffectEvent(() => trackScreenView(ScreenNames.productCustomisation));
  useEffect(() => void trackView(), []);

  const priceWith = (keys: string[]) =>
    options.reduce((sum, option) => {
      const quantity = keys.includes(option.modifierObjectKey) ? 1 : 0;
      return sum + option.withQuantity(quantity).getTotalPrice();
    }, 0);
  const extraCost = roundMoney(priceWith(selectedModifierKeys) - priceWith(selectedModifiers));
  const hasChanged =
    selectedModifierKeys.length !== selectedModifiers.length ||
    selectedModifierKeys.some((key) => !selectedModifiers.includes(key));

  function toggle(key: string) {
    setSelectedModifierKeys((keys) =>
      keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key],
    );
  }

  function confirm() {
    const selected = selectedModifierKeys.flatMap(
      (key) => options.find((option) => option.modifierObjectKey === key) ?? [],
    );
    const names = selected.map(({ name }) => name).join(', ');
    trackEvent(events.customiseProduct, {
      product_name: names,
      product_id: selected.map(({ posItemId }) => posItemId),
    });
    trackEvent(events.customiseProduct, { type, item: names });
    trackPreviousScreenView();
    onPressConfirm(selectedModifierKeys);
  }

  const section = { selectedModifierKeys, onPress: toggle };
  return (
    <>
      <ScrollView bounces={false}>
        <ModifierSection
          {...section}
          change="add"
          options={options.filter(({ quantity }) => quantity.default === 0)}
        />
        <ModifierSection
          {...section}
          change="remove"
          options={options.filter(({ quantity }) => quantity.default === 1)}
        />
        <View style={styles.end} />
      </ScrollView>
      <SheetButton>
        <MealModifierModalButton
          isActiveStyle={hasChanged}
          smallerTick
          text={localizeString(hasChanged ? 'ProductScreen.updateModifier' : 'ProductScreen.back')}
          extraText={extraCost > 0 ? `+ ${displayPrice(extraCost)}` : ''}
          onPress={hasChanged ? confirm : onPressClose}
          testID={testIds.button}
        />
      </SheetButton>
    </>
  );
}

const styles = StyleSheet.create({
  end: { height: 120 },
});
