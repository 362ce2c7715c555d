import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import type { IconName } from '../icons/iconNames';
import { pixels } from '../theme/lengths';
import { spacing } from '../theme/theme';
import { ButtonContainer, type ButtonContainerProps } from './ButtonContainer';
import { ButtonText, ButtonTextContainer } from './ButtonText';
import { Icon } from './Icon';

export type ButtonProps = Omit<ButtonContainerProps, 'style' | 'children'> & {
  text?: string;
  leftText?: string;
  extraText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  icon?: IconName;
  iconSize?: number;
  /** `testID` wins over it. */
  testId?: string;
  children?: ReactNode;
};

/** The button of nearly every screen. */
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
  beside: { gap: 8 },
  filling: { flexGrow: 1 },
  spread: {
    justifyContent: 'space-between',
    paddingLeft: pixels(spacing.large),
    paddingRight: pixels(spacing.large),
  },
});
