import {
  ButtonContainer,
  type ButtonContainerProps,
} from '#/ui-kit/components/buttons/ButtonContainer';
import { getHitSlop } from '#/ui-kit/theme/getHitSlop';

type Props = Omit<ButtonContainerProps, 'borderRadius'> & {
  isMobile?: boolean;
  /** Only for the corner radius on phones; it doesn't set the width. */
  width?: number;
};

/** The round box of a counter's plus and minus. */
export function CounterButtonContainer({ isMobile, width = 0, style, ...props }: Props) {
  const borderRadius = isMobile ? width / 2 : '50%';
  const hitSlop = isMobile ? getHitSlop(width) : 0;
  return <ButtonContainer hitSlop={hitSlop} {...props} style={[{ borderRadius }, style]} />;
}
