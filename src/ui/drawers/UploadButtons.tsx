import { StyleSheet, View } from 'react-native';
import { ButtonLink, type ButtonLinkProps } from '../buttons/ButtonLink';
import { ButtonText } from '../buttons/ButtonText';
import { MARGIN } from '../theme';

interface UploadButtonsProps {
  buttonText: string;
  onButtonPress: () => void;
  /** The link that really cancels. While it shows the button lets the upload run; without it the button asks to cancel. */
  abortLink?: Pick<ButtonLinkProps, 'leftIcon' | 'onPress' | 'text'>;
}

/** The foot of a drawer whose upload takes two presses to cancel. */
export const UploadButtons = ({ buttonText, onButtonPress, abortLink }: UploadButtonsProps) => (
  <View style={styles.buttons}>
    <ButtonText leftIcon={abortLink ? 'upload' : 'close'} onPress={onButtonPress}>
      {buttonText}
    </ButtonText>
    {/* Its place is kept, or the link would appear under the finger that has just pressed the button. */}
    <View style={styles.linkPlace}>{abortLink && <ButtonLink darkTheme {...abortLink} />}</View>
  </View>
);

const styles = StyleSheet.create({
  buttons: { gap: MARGIN.DEFAULT },
  linkPlace: { minHeight: 24, alignItems: 'center' },
});
