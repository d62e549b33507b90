import { KeyboardController } from '../../platform/keyboard';

/** A number typed beside a slider is reported only when its field is left: await this before saving. */
export const endTyping = async () => {
  if (KeyboardController.isVisible()) await KeyboardController.dismiss();
};
