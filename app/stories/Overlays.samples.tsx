import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import type { Samples } from '#/stories/samples';
import { ALERT_TYPE, type AlertType } from '#/ui-kit/alertTypes';
import { Button } from '#/ui-kit/components/buttons/Button';
import { DiscountBanner } from '#/ui-kit/components/cards/DiscountBanner';
import { ErrorItem } from '#/ui-kit/components/cards/ErrorItem';
import { InformationBox } from '#/ui-kit/components/cards/InformationBox';
import { TextInput } from '#/ui-kit/components/inputs/TextInput';
import { Alert } from '#/ui-kit/components/modals/Alert';
import { BottomDrawer, type BottomDrawerHandle } from '#/ui-kit/components/modals/BottomDrawer';
import { LoadingModal } from '#/ui-kit/components/modals/LoadingModal';
import { LoadingOverlay } from '#/ui-kit/components/modals/LoadingOverlay';
import { Modal, type ModalType } from '#/ui-kit/components/modals/Modal';
import { ModalScreen } from '#/ui-kit/components/modals/ModalScreen';
import { Text } from '#/ui-kit/components/texts/Text';
import { kitImages } from '#/ui-kit/kitImages';
import { colors, spacing } from '#/ui-kit/theme/theme';

const column = { gap: spacing.xSmall } as const;
const modalTypes: ModalType[] = ['normal', 'top', 'bottom', 'wide', 'fixedWidth', 'onlyContent'];
const alertTypes: AlertType[] = ['error', 'warning', 'processing', 'error_v2', 'email_sent'];

type OpenerProps = {
  name: string;
  children: (isVisible: boolean, close: () => void) => ReactNode;
};

/** A button that opens what it is given. */
function Opener({ name, children }: OpenerProps) {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <>
      <Button type="tertiary" size="small" text={name} onPress={() => setIsVisible(true)} />
      {children(isVisible, () => setIsVisible(false))}
    </>
  );
}

function TypedModal({ type }: { type: ModalType }) {
  return (
    <Opener name={`Modal ${type}`}>
      {(isVisible, close) => (
        <Modal
          type={type}
          isVisible={isVisible}
          title="Delivery instructions"
          titleJustifyContent="center"
          onClose={close}
          onBackdropPress={close}
          smallerCloseIcon={type === 'bottom'}
          isMobile={type === 'top'}
          avoidKeyboard
        >
          <View style={{ gap: spacing.medium }}>
            <TextInput label="Door code" />
            <Button text="Save" onPress={close} />
          </View>
        </Modal>
      )}
    </Opener>
  );
}

/** A dialog that follows the one which has just closed. */
function SavingThenSaved() {
  const [step, setStep] = useState<'none' | 'saving' | 'saved'>('none');
  function save() {
    setStep('saving');
    setTimeout(() => setStep('saved'), 1500);
  }
  return (
    <>
      <Button type="tertiary" size="small" text="Saving, then saved" onPress={save} />
      <LoadingModal isVisible={step === 'saving'} titleText="Saving address" />
      <LoadingModal
        isVisible={step === 'saved'}
        icon={{ name: 'checkCircleAlt', color: 'success' }}
        titleText="Address saved"
        showClose
        onClose={() => setStep('none')}
      >
        <Button text="Done" onPress={() => setStep('none')} />
      </LoadingModal>
    </>
  );
}

function Overlay() {
  const [isLoading, setIsLoading] = useState(false);
  function load() {
    setIsLoading(true);
    setTimeout(() => setIsLoading(false), 2000);
  }
  return (
    <>
      <Button type="tertiary" size="small" text="LoadingOverlay" onPress={load} />
      {isLoading ? <LoadingOverlay /> : null}
    </>
  );
}

function Drawer() {
  const drawer = useRef<BottomDrawerHandle>(null);
  return (
    <GestureHandlerRootView style={{ height: 400, backgroundColor: colors.lightBlue }}>
      <BottomDrawer
        ref={drawer}
        snapPoints={['30%', '90%']}
        initialIndex={0}
        enablePanDownToClose={false}
        onHandlePress={() => drawer.current?.expand()}
      >
        <BottomSheetFlatList
          data={['Leeds', 'York', 'Hull', 'Bradford', 'Wakefield', 'Selby', 'Ripon', 'Skipton']}
          keyExtractor={(town: string) => town}
          renderItem={({ item }: { item: string }) => <Text p={3}>{item}</Text>}
        />
      </BottomDrawer>
    </GestureHandlerRootView>
  );
}

export const samples: Samples = {
  title: 'Overlays',
  pieces: {
    Modal: () => (
      <View style={column}>
        {modalTypes.map((type) => (
          <TypedModal key={type} type={type} />
        ))}
      </View>
    ),
    'LoadingModal and LoadingOverlay': () => (
      <View style={column}>
        <SavingThenSaved />
        <Overlay />
      </View>
    ),
    Alert: () => (
      <View style={column}>
        {alertTypes.map((type) => (
          <Opener key={type} name={`Alert ${type}`}>
            {(isVisible, close) => (
              <Alert
                alert={{
                  type,
                  isVisible,
                  header: 'Whoops!',
                  message: 'Hmm we’ve got an issue, no response received from our system.',
                  buttonText: 'OK',
                  showCloseCross: type !== 'error_v2',
                }}
                closeAlert={close}
              />
            )}
          </Opener>
        ))}
        <Opener name="Alert network">
          {(isVisible, close) => (
            <Alert
              alert={{
                type: ALERT_TYPE.NO_NETWORK,
                isVisible,
                header: 'Looks like we’ve got connection issues!',
                message: 'We need an internet connection to continue.',
                buttonText: 'Close',
                closeButtonText: 'Show your QR code',
                showCloseCross: false,
              }}
              closeAlert={close}
            />
          )}
        </Opener>
      </View>
    ),
    'ModalScreen: normal': () => (
      <View style={{ height: 300, backgroundColor: colors.darkestGray }}>
        <ModalScreen title="Forgot password?" onClose={() => {}} smallerCloseIcon>
          <Text>Tell us your email and we’ll send you a link.</Text>
        </ModalScreen>
      </View>
    ),
    'ModalScreen: wide': () => (
      <View style={{ height: 300, backgroundColor: colors.darkestGray }}>
        <ModalScreen type="wide" title="Order detail" onClose={() => {}} isMobile>
          <Text>Sorry there are no details for this order</Text>
        </ModalScreen>
      </View>
    ),
    BottomDrawer: Drawer,
    'BottomDrawer: close button': () => (
      <GestureHandlerRootView style={{ height: 200, backgroundColor: colors.lightBlue }}>
        <BottomDrawer snapPoints={['80%']} hasCloseButtonHeader>
          <Text p={3}>Filters</Text>
        </BottomDrawer>
      </GestureHandlerRootView>
    ),
    ErrorItem: () => (
      <View style={column}>
        <ErrorItem message="Please add at least one more item before you check out with this restaurant" />
        <ErrorItem message="Offer added" colorName="success" fontType="mediumSemi" iconSize={28} />
      </View>
    ),
    InformationBox: () => (
      <View style={{ backgroundColor: colors.white }}>
        <InformationBox titleText="Please wait..." />
        <InformationBox
          icon={{ name: 'newErrorOutline', color: 'error' }}
          titleText="We can’t load your QR code"
          descriptionText="You’re offline"
        >
          <Button text="Refresh" onPress={() => {}} />
        </InformationBox>
        <InformationBox image={kitImages.rockHands} titleText="Your discount is on its way" />
      </View>
    ),
    DiscountBanner: () => (
      <View style={column}>
        <DiscountBanner
          title="Student discount"
          height={93}
          dividerColor={colors.brown}
          onPress={() => {}}
        />
        <DiscountBanner
          title="A discount with a name that needs two lines"
          height={93}
          dividerColor={colors.secondary}
          onPress={() => {}}
        />
      </View>
    ),
  },
};
