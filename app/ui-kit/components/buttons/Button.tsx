import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import {
  ButtonContainer,
  type ButtonContainerProps,
} from '#/ui-kit/components/buttons/ButtonContainer';
import { ButtonText, ButtonTextContainer } from '#/ui-kit/components/buttons/ButtonText';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { spacing } from '#/ui-kit/theme/theme';

export type ButtonProps = Omit<ButtonContainerProps, 'style' | 'children'> & {
  text?: string;
  leftText?: string;
  extraText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  icon?: IconName;
  iconSize?: number;
  /** `testID` takes precedence. */
  testId?: string;
  children?: ReactNode;
};

/** The kit's standard button. */
export function Button({
  text,
  leftText,
  extraText,
  type = 'primary',
  size = 'normal',
  disabled = false,
  styledDisabled = false,
  containerStyle,
  textStyle,
  icon,
  iconSize = 25,
  testId,
  testID = testId,
  children,
  ...containerProps
}: ButtonProps) {
  const label = { type, size, disabled: disabled || styledDisabled, style: textStyle };

  function drawLabel() {
    if (leftText || extraText) {
      return (
        <ButtonTextContainer>
          {leftText ? <ButtonText {...label}>{leftText}</ButtonText> : null}
          <ButtonText {...label} flexShrink={1}>
            {text}
          </ButtonText>
          {extraText ? <ButtonText {...label}>{extraText}</ButtonText> : null}
        </ButtonTextContainer>
      );
    }
    if (icon) {
      return (
        <View style={[styles.row, styles.beside, size === 'normal' && styles.spread]}>
          <ButtonText {...label} icon>
            {text}
          </ButtonText>
          <Icon name={icon} size={iconSize} />
        </View>
      );
    }
    return <ButtonText {...label}>{text}</ButtonText>;
  }

  return (
    <ButtonContainer
      {...containerProps}
      type={type}
      size={size}
      disabled={disabled}
      styledDisabled={styledDisabled}
      style={containerStyle}
      testID={testID}
    >
      {children ? (
        <View style={[styles.row, styles.filling]}>
          {drawLabel()}
          {children}
        </View>
      ) : (
        drawLabel()
      )}
    </ButtonContainer>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  beside: { gap: spacing.xSmall },
  filling: { flexGrow: 1 },
  spread: {
    justifyContent: 'space-between',
    paddingLeft: spacing.large,
    paddingRight: spacing.large,
  },
});
