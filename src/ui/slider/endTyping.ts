import { KeyboardController } from '../../platform/keyboard';

/** Hides the keyboard, so that a slider corrects and reports the number that was typed. Await this before saving. */
export const endTyping = async () => {
  if (KeyboardController.isVisible()) await KeyboardController.dismiss();
};
