import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { roundMoney } from '#/core/market/roundMoney';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import type { ActiveComponent } from '#/menu/product/useMenuItem';
import { getProductByPosItemId } from '#/menu/productLookup';
import { useActiveMenuItems } from '#/orderState/activeMenuHooks';
import { ChoiceRow } from '#/screens/product/customising/ChoiceRow';
import { ModalHeader } from '#/screens/product/customising/ModalHeader';
import { getNutritionText } from '#/screens/product/customising/nutritionText';
import { SheetButton } from '#/screens/product/customising/SheetButton';
import { useLastShown } from '#/core/hooks/useLastShown';
import { MealModifierModalButton } from '#/ui-kit/components/meals/MealModifierModalButton';
import { Modal } from '#/ui-kit/components/modals/Modal';

type Props = {
  /** The component that is being chosen; null while the modal is closed. */
  activeComponent: ActiveComponent | null;
  /** Takes the `componentItemObjectKey` of the choice. */
  onPressConfirm: (choiceKey: string) => void;
  onPressClose: () => void;
};

/** Lets the customer choose another product for a component. */
export function ChangeModal({ activeComponent, onPressConfirm, onPressClose }: Props) {
  const shown = useLastShown(activeComponent);
  return (
    <Modal
      type="wide"
      isVisible={activeComponent !== null}
      onBackButtonPress={onPressClose}
      accessibilityLabel={titleOf(shown)}
    >
      {shown ? (
        <Choices component={shown} onPressConfirm={onPressConfirm} onPressClose={onPressClose} />
      ) : null}
    </Modal>
  );
}

const titleOf = (component?: ActiveComponent | null) =>
  `${localizeString('ProductScreen.changeModifierHeader')} ${component?.type ?? ''}`;

type ChoicesProps = Omit<Props, 'activeComponent'> & { component: ActiveComponent };

function Choices({ component, onPressConfirm, onPressClose }: ChoicesProps) {
  const { items, selectedObjectKey } = component;
  const { trackEvent, trackScreenView, trackPreviousScreenView } = useEventTracker();
  const { isCaloriesAvailable } = useConfig();
  const displayPrice = useDisplayPrice();
  const menu = useActiveMenuItems();
  const [selectedKey, setSelectedKey] = useState(selectedObjectKey);

  const trackView = useEffectEvent(() => trackScreenView(ScreenNames.productChange));
  useEffect(() => void trackView(), []);

  const priceOf = (key: string) =>
    items.find((item) => item.componentItemObjectKey === key)?.price || 0;
  const extraCostOf = (key: string) => roundMoney(priceOf(key) - priceOf(selectedObjectKey));
  const extraText = (key: string) =>
    extraCostOf(key) > 0 ? `+ ${displayPrice(extraCostOf(key))}` : '';
  const hasChanged = selectedKey !== selectedObjectKey;

  function close() {
    trackPreviousScreenView();
    onPressClose();
  }

  function confirm() {
    trackEvent(events.chooseProduct);
    trackPreviousScreenView();
    onPressConfirm(selectedKey);
  }

  function drawChoice(
    { name, posItemId, componentItemObjectKey: key }: ComponentOption,
    index: number,
  ) {
    const nutrition = getProductByPosItemId(menu, posItemId)?.nutrition;
    return (
      <ChoiceRow
        key={key}
        role="radio"
        title={[name, extraText(key)].filter(Boolean).join(' ')}
        nutritionText={isCaloriesAvailable ? getNutritionText(nutrition) : undefined}
        isChecked={key === selectedKey}
        isLastChild={index === items.length - 1}
        onPress={() => setSelectedKey(key)}
      />
    );
  }

  return (
    <>
      <ModalHeader headerText={titleOf(component)} onPressClose={close} />
      <ScrollView>
        <View accessibilityRole="radiogroup">{items.map(drawChoice)}</View>
        <View style={styles.end} />
      </ScrollView>
      <SheetButton>
        <MealModifierModalButton
          isActiveStyle={hasChanged}
          text={localizeString(hasChanged ? 'ProductScreen.updateComponent' : 'ProductScreen.back')}
          extraText={extraText(selectedKey)}
          onPress={hasChanged ? confirm : close}
        />
      </SheetButton>
    </>
  );
}

const styles = StyleSheet.create({
  end: { height: 120 },
});
