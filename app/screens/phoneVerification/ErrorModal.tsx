import type { ScreenNames } from '#/core/ScreenNames';
import { useGoBack } from '#/navigation/actions/useGoBack';
import type { ScreenProps } from '#/navigation/routeParams';
import { Button } from '#/ui-kit/components/buttons/Button';
import { LoadingModal } from '#/ui-kit/components/modals/LoadingModal';

export const testIds = { modal: 'Modal:Error', button: 'Button:Close' } as const;

/** Tells why a step can't go on, with the way out. */
export function ErrorModal({ route }: ScreenProps<typeof ScreenNames.phoneVerificationModal>) {
  const { title, description, buttonText, onButtonPress } = route.params;
  const close = useGoBack(onButtonPress);
  return (
    <LoadingModal
      isVisible
      onBackButtonPress={close}
      titleText={title}
      descriptionText={description}
      icon={{ name: 'newErrorOutline', color: 'error' }}
      testID={testIds.modal}
    >
      <Button
        text={buttonText}
        backgroundColor="secondary"
        containerStyle={{ borderWidth: 0 }}
        onPress={close}
        testID={testIds.button}
      />
    </LoadingModal>
  );
}
