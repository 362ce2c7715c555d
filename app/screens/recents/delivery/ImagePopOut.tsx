import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { hexToRgba } from '#/ui-kit/theme/hexToRgba';
import { borderRadius, colors } from '#/ui-kit/theme/theme';

type Props = { imageURL: string; triggerImageWidth: number; triggerImageHeight: number };

export const testIds = {
  triggerImage: 'ImagePopOut:TriggerImage',
  modalWrapper: 'ImagePopOut:ModalWrapper',
} as const;

/** A part of a picture; a press opens the whole. */
export function ImagePopOut({ imageURL, triggerImageWidth, triggerImageHeight }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const [aspectRatio, setAspectRatio] = useState<number>();
  const name = localizeString('recents.customerSupportModalProofOfDelivery');
  const close = () => setIsOpen(false);

  return (
    <>
      <Pressable
        accessibilityRole="imagebutton"
        accessibilityLabel={name}
        onPress={() => setIsOpen(true)}
        style={[styles.trigger, { width: triggerImageWidth, height: triggerImageHeight }]}
        testID={testIds.triggerImage}
      >
        <PlatformImage
          source={imageURL}
          contentFit="cover"
          alt=""
          onLoad={({ source: { width, height } }) => setAspectRatio(width / height)}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.patch}>
          <Icon name="fullscreen" size={16} colorName="white" />
        </View>
      </Pressable>
      <Modal
        type="onlyContent"
        isVisible={isOpen}
        backdropOpacity={0.25}
        onBackdropPress={close}
        accessibilityLabel={name}
        style={styles.margin}
        testID={testIds.modalWrapper}
      >
        {aspectRatio ? (
          <PlatformImage
            source={imageURL}
            contentFit="contain"
            alt={name}
            style={{ aspectRatio }}
          />
        ) : null}
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  trigger: { maxWidth: '100%', overflow: 'hidden', borderRadius: borderRadius.small },
  patch: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    padding: 6,
    borderRadius: borderRadius.small,
    backgroundColor: hexToRgba(colors.black, 0.6),
  },
  margin: { margin: 20 },
});
