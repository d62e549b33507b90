import { StyleSheet, View } from 'react-native';
import { ButtonLink, type ButtonLinkProps } from '../buttons/ButtonLink';
import { ButtonText } from '../buttons/ButtonText';
import { MARGIN } from '../theme';

interface UploadButtonsProps {
  buttonText: string;
  onButtonPress: () => void;
  /**
   * The link that cancels the upload. While it is shown, the button continues the upload; otherwise the button asks to
   * cancel.
   */
  abortLink?: Pick<ButtonLinkProps, 'leftIcon' | 'onPress' | 'text'>;
}

/** The footer of an upload's drawer. Cancelling takes two presses. */
export const UploadButtons = ({ buttonText, onButtonPress, abortLink }: UploadButtonsProps) => (
  <View style={styles.buttons}>
    <ButtonText leftIcon={abortLink ? 'upload' : 'close'} onPress={onButtonPress}>
      {buttonText}
    </ButtonText>
    {/* Reserves the link's space, or the link would appear under the finger that has just pressed the button. */}
    <View style={styles.linkPlace}>{abortLink && <ButtonLink darkTheme {...abortLink} />}</View>
  </View>
);

const styles = StyleSheet.create({
  buttons: { gap: MARGIN.DEFAULT },
  linkPlace: { minHeight: 24, alignItems: 'center' },
});
