import { ButtonFrame, type ButtonFrameProps } from './ButtonFrame';

export interface ButtonTextProps extends Omit<ButtonFrameProps, 'iconLeft' | 'iconRight'> {
  leftIcon?: string;
  rightIcon?: string;
}

/** The main button of a screen or a drawer. */
export const ButtonText = ({ leftIcon, rightIcon, ...others }: ButtonTextProps) => (
  <ButtonFrame {...others} iconLeft={leftIcon} iconRight={rightIcon} />
);
