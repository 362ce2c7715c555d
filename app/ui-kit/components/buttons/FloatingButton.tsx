import { View, type DimensionValue } from 'react-native';

import { Button, type ButtonProps } from '#/ui-kit/components/buttons/Button';
import { ButtonBar } from '#/ui-kit/components/buttons/ButtonBar';

type Props = ButtonProps & { width?: DimensionValue };

/** A button that stays at the bottom of its screen. */
export function FloatingButton({ width = '100%', ...button }: Props) {
  return (
    <ButtonBar>
      <View style={{ width, alignSelf: 'center' }}>
        <Button {...button} />
      </View>
    </ButtonBar>
  );
}
