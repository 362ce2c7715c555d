import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View, type TextInput as NativeTextInput } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { useUser } from '#/core/member/UserProvider';
import type { ScreenNames } from '#/core/ScreenNames';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import type { ScreenProps } from '#/navigation/routeParams';
import { ActiveInstance } from '#/screens/discounts/ActiveInstance';
import { Inputs, type CardDiscountType } from '#/screens/discounts/discountForms';
import { useDiscountChanges } from '#/screens/discounts/useDiscountChanges';
import { useDiscountScreen } from '#/screens/discounts/useDiscountScreen';
import { FloatingButton } from '#/ui-kit/components/buttons/FloatingButton';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { TextInput } from '#/ui-kit/components/inputs/TextInput';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/texts/Text';
import { ErrorLine } from '#/ui-kit/forms/ErrorLine';
import { KeyboardAvoidingViewComponent } from '#/ui-kit/forms/KeyboardAvoidingViewComponent';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  description: 'Discount:Description',
  id: 'Discount:IdInput',
  lastName: 'Discount:LastNameInput',
  submit: 'Discount:SubmitButton',
  required: 'Discount:BlueLightRequiredText',
  error: 'Discount:ErrorText',
  loading: 'Discount:DiscountLoadingState',
} as const;

/** One discount: the form that adds it, or the member's own card. */
export function DiscountScreen({ route }: ScreenProps<typeof ScreenNames.discountApply>) {
  const { returnToBasket = false } = route.params;
  const discountType = route.params.discountType as CardDiscountType;
  const navigation = useNavigation();
  const { user } = useUser();
  const { trackEvent } = useEventTracker();
  const { discountInstances, isFetching, isAdding, isDeactivating, refetch } = useDiscounts();
  const form = useDiscountScreen(discountType);
  const { content, typed, inputs, onInputChange, validity, invalidMessage } = form;
  const { add, deactivate } = useDiscountChanges(discountType, content, returnToBasket);
  const oneAtATime = useOneAtATime();
  const body = useRef<ScrollView>(null);
  const lastName = useRef<NativeTextInput>(null);
  const active = discountInstances.find((instance) => instance.discountType === discountType);

  useLayoutEffect(
    () => navigation.setOptions({ title: content.title }),
    [navigation, content.title],
  );

  const reload = useEffectEvent(() => void refetch('GB', discountType));
  useEffect(() => reload(), [discountType]);

  async function submit() {
    if (!user || active) return;
    trackEvent(events.linkClicked, { link_name: 'submit' });
    form.onSubmit();
    if (!validity.isValid || !(await add(inputs))) return;
    form.setInputs(form.inputConfig[discountType]);
    form.setIsFormSubmitted(false);
  }

  const send = () => void oneAtATime(submit);
  const asksForName = typed.lastName !== undefined;

  if (isFetching || isAdding || isDeactivating) {
    return (
      <CenterContainer style={styles.screen} testID={testIds.loading}>
        <Spinner colorName="success" size={70} />
      </CenterContainer>
    );
  }
  return (
    <KeyboardAvoidingViewComponent style={styles.screen}>
      <ScrollView
        ref={body}
        // On a low screen, or above a keyboard, the error would come up below the edge, unseen.
        onContentSizeChange={() => invalidMessage && body.current?.scrollToEnd()}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <Text type="medium" testID={testIds.description}>
          {content.description}
        </Text>
        {active ? (
          <ActiveInstance
            text={content.active}
            discountId={active.discountId}
            onDeactivate={() => {
              if (user) void deactivate(active);
            }}
          />
        ) : (
          <View>
            <TextInput
              placeholder={content.idPlaceholder}
              value={typed.id}
              onChangeText={(text) => onInputChange(Inputs.Id, text)}
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="off"
              returnKeyType={asksForName ? 'next' : 'go'}
              submitBehavior={asksForName ? 'submit' : undefined}
              onSubmitEditing={() => (asksForName ? lastName.current?.focus() : send())}
              style={styles.input}
              testID={testIds.id}
            />
            {asksForName ? (
              <TextInput
                ref={lastName}
                placeholder={content.lastNamePlaceholder}
                value={typed.lastName}
                onChangeText={(text) => onInputChange(Inputs.LastName, text)}
                autoCapitalize="words"
                autoCorrect={false}
                autoComplete="off"
                returnKeyType="go"
                onSubmitEditing={send}
                style={styles.input}
                testID={testIds.lastName}
              />
            ) : null}
            {discountType === 'BLUELIGHT' ? (
              <Text type="small" testID={testIds.required}>
                {content.required}
              </Text>
            ) : null}
            {invalidMessage ? (
              <ErrorLine type="medium" style={styles.error} testID={testIds.error}>
                {invalidMessage}
              </ErrorLine>
            ) : null}
          </View>
        )}
      </ScrollView>
      {active ? null : (
        <FloatingButton
          type={validity.isValid ? 'primary' : 'secondary'}
          text="Submit"
          onPress={send}
          testID={testIds.submit}
        />
      )}
    </KeyboardAvoidingViewComponent>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The last line stays clear of the button that floats above it.
  content: { gap: spacing.large, padding: spacing.medium, paddingBottom: 96 },
  input: { fontSize: 16 },
  error: { marginTop: spacing.medium },
});
