import { useNavigation } from '@react-navigation/native';
import { Fragment, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useGoBack } from '#/navigation/actions/useGoBack';
import type { ScreenProps } from '#/navigation/routeParams';
import { CloseButton } from '#/screens/optionPicker/CloseButton';
import { Option } from '#/screens/optionPicker/Option';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  optionBase: 'Option:',
  descriptiveText: 'Text:DescriptiveText',
  submitButton: 'Button:SubmitOptionChoice',
} as const;

/** Lets the customer choose one of the options and hands it to the screen that asked. */
export function OptionPickerModal({ route }: ScreenProps<ScreenNames.optionPicker>) {
  const {
    options,
    defaultOption,
    headerText,
    descriptiveText,
    showValues,
    confirmationButtonText,
    onSelectionComplete,
  } = route.params;
  const navigation = useNavigation();
  const goBack = useGoBack();
  const [selected, setSelected] = useState(defaultOption);

  useLayoutEffect(() => {
    navigation.setOptions({
      title: headerText,
      headerLeft: () => <CloseButton />,
    });
  }, [navigation, headerText]);

  function confirm() {
    if (!selected) return;
    onSelectionComplete(selected);
    goBack();
  }

  return (
    <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.screen}>
      {descriptiveText ? (
        <Text style={styles.description} testID={testIds.descriptiveText}>
          {descriptiveText}
        </Text>
      ) : null}
      <ScrollView showsVerticalScrollIndicator={false} style={styles.list}>
        <View accessibilityRole="radiogroup" accessibilityLabel={headerText}>
          {options.map((option, index) => (
            <Fragment key={String(option.value)}>
              {index > 0 ? <Divider /> : null}
              <Option
                option={option}
                isSelected={option.value === selected?.value}
                onPressed={setSelected}
                showValue={showValues}
                testID={`${testIds.optionBase}${option.value}`}
              />
            </Fragment>
          ))}
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <Button
          text={
            confirmationButtonText ??
            localizeString('forms.defaultOptionPickerConfirmationButtonText')
          }
          backgroundColor={selected ? 'secondary' : 'black'}
          disabled={!selected}
          pressStyle={styles.pressed}
          onPress={confirm}
          testID={testIds.submitButton}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  description: { padding: spacing.medium },
  list: { flex: 1 },
  footer: { padding: spacing.medium },
  // An empty style keeps the button as it is while it is held.
  pressed: {},
});
