import { Platform, StyleSheet, View, type ViewProps } from 'react-native';

import {
  ButtonContainer,
  type ButtonContainerProps,
} from '#/ui-kit/components/buttons/ButtonContainer';
import { ButtonText } from '#/ui-kit/components/buttons/ButtonText';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { getHitSlop } from '#/ui-kit/theme/getHitSlop';
import { spaceRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = Omit<ButtonContainerProps, 'children'> & {
  text?: string;
  /** Shows an underlined white link instead of a button. */
  asLink?: boolean;
  /** Shows a spinner instead of the icon while the press is handled. */
  isBusy?: boolean;
};

const height = 40;
const isIos = Platform.OS === 'ios';
const shareIcon = isIos ? 'shareiOS' : 'shareAndroid';

/** Shares a reward with a friend. */
export function ShareButton({
  text,
  type = 'tertiary',
  size = 'normal',
  disabled = false,
  asLink = false,
  isBusy = false,
  style,
  ...others
}: Props) {
  const state = { 'aria-busy': isBusy, disabled };
  const drawIcon = (color: string, iconSize: number) =>
    isBusy ? (
      <Spinner color={color} size={iconSize} />
    ) : (
      <Icon name={shareIcon} color={color} size={iconSize} />
    );
  if (asLink) {
    return (
      <ShareButtonLink {...others} {...state} style={style}>
        <ShareButtonContainer asLink>
          <ButtonText fontSize={14} fontWeight={500} style={styles.linkText}>
            {text}
          </ButtonText>
          {drawIcon(colors.white, 16)}
        </ShareButtonContainer>
      </ShareButtonLink>
    );
  }
  return (
    <ButtonContainer
      {...others}
      {...state}
      type={type}
      size={size}
      withPadding={false}
      hitSlop={getHitSlop(height)}
      style={[styles.button, style]}
    >
      <ShareButtonContainer>
        <ButtonText
          type={type}
          size={size}
          disabled={disabled}
          fontWeight={500}
          style={styles.text}
        >
          {text}
        </ButtonText>
        {drawIcon(colors.black, 20)}
      </ShareButtonContainer>
    </ButtonContainer>
  );
}

export function ShareButtonContainer({
  asLink = false,
  style,
  ...rest
}: ViewProps & { asLink?: boolean }) {
  return <View {...rest} style={[styles.row, asLink ? styles.link : styles.padded, style]} />;
}

export function ShareButtonLink({ style, ...props }: PressableProps & SpaceProps) {
  const [computed, rest] = splitStyleProps(props, spaceRules);
  return (
    <Pressable accessibilityRole="button" {...rest} style={[styles.centred, computed, style]} />
  );
}

const styles = StyleSheet.create({
  button: { minHeight: height },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  padded: { paddingLeft: spacing.medium, paddingRight: spacing.medium },
  link: {
    paddingTop: 2,
    paddingRight: 2,
    paddingBottom: 2,
    paddingLeft: 2,
    borderBottomWidth: 1,
    borderBottomColor: colors.white,
  },
  text: { paddingRight: isIos ? spacing.xSmall : spacing.medium },
  linkText: { paddingRight: spacing.xSmall, color: colors.white },
  centred: { alignItems: 'center', justifyContent: 'center' },
});
