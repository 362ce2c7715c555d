import { StyleSheet, View } from 'react-native';

import {
  ButtonContainer,
  type ButtonContainerProps,
} from '#/ui-kit/components/buttons/ButtonContainer';
import { ButtonText } from '#/ui-kit/components/buttons/ButtonText';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { spacing } from '#/ui-kit/theme/theme';

type Props = Omit<ButtonContainerProps, 'children'> & {
  text?: string;
  icon?: IconName;
  iconSize?: number;
  fullWidth?: boolean;
};

/** The small buttons to change or customise a component of a meal. */
export function MealBuilderButton({
  text,
  icon,
  iconSize = 24,
  fullWidth = false,
  disabled = false,
  style,
  ...containerProps
}: Props) {
  return (
    <ButtonContainer
      {...containerProps}
      type="tertiary"
      size="small"
      backgroundColor="backgroundColor"
      disabled={disabled}
      style={[styles.button, fullWidth && styles.fullWidth, style]}
    >
      <View style={styles.row}>
        <ButtonText type="tertiary" size="small" fontSize={14} disabled={disabled}>
          {text}
        </ButtonText>
        {icon ? <Icon name={icon} size={iconSize} /> : null}
      </View>
    </ButtonContainer>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 130,
    minHeight: 32,
    paddingTop: 0,
    paddingBottom: 0,
    paddingLeft: 4,
    paddingRight: 4,
  },
  fullWidth: { minWidth: '100%' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xSmall,
    paddingLeft: spacing.medium,
    paddingRight: spacing.medium,
  },
});
