/*
 * Renders the drawer for an upload and tracks which of three states it is in. The state picks the
 * title, the info, the button text, the bar colour and whether the abort link is shown. The main
 * button leads from PENDING to IN_PROGRESS and then to and fro between IN_PROGRESS and
 * ABORT_REQUESTED, while the link calls `onAbortPressed` and leaves the state alone. The upload
 * itself runs outside: the caller begins it and passes `progress` down.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import {
  CircularProgressIndicator,
  COLORS,
  DrawerScroll,
  Icon,
  MARGIN,
  PADDING,
  StepProgressBar,
  Text,
  UploadButtons,
} from '../../../ui';

export enum GenericUploadDrawerState {
  PENDING = 0,
  IN_PROGRESS = 1,
  /** The user is asked to confirm the abort; the upload continues meanwhile. */
  ABORT_REQUESTED = 2,
}

const { PENDING, IN_PROGRESS, ABORT_REQUESTED } = GenericUploadDrawerState;

interface GenericUploadDrawerTemplateProps extends ViewProps {
  /**
   * Read on the first render only; a later change has no effect.
   */
  initialState?: GenericUploadDrawerState;
  /**
   * Without `titlePending`, `infoTextPending` or `subTitle` the text concerned is left out. The
   * other texts fall back to translations.
   */
  titlePending?: string;
  titleInProgress?: string;
  subTitle?: string;
  infoTextPending?: string;
  infoTextInProgress?: string;
  buttonTextPending?: string;
  buttonTextInProgress?: string;
  buttonTextAbortRequested?: string;
  abortLinkTextPending?: string;
  abortLinkTextInProgress?: string;
  /** The progress in percent */
  progress?: number;
  /**
   * No transition leads back to PENDING, so a drawer that begins in another state does not call
   * this.
   */
  onStartPressed?: () => void;
  /** Must stop the upload: the drawer itself does not. */
  onAbortPressed?: () => void;
}

/** Shows the progress of an upload to a device. Aborting takes two presses. */
export const GenericUploadDrawerTemplate = ({
  initialState = IN_PROGRESS,
  titlePending = '',
  titleInProgress,
  subTitle,
  infoTextPending = '',
  infoTextInProgress,
  buttonTextPending,
  buttonTextInProgress,
  buttonTextAbortRequested,
  abortLinkTextPending,
  abortLinkTextInProgress,
  progress,
  onStartPressed,
  onAbortPressed,
  style,
  ...others
}: GenericUploadDrawerTemplateProps) => {
  const { t } = useTranslation();
  const [state, setState] = useState(initialState);

  // ABORT_REQUESTED counts as uploading too, so the ring and the bar stay while the user decides.
  const isUploading = state !== PENDING;
  const title = isUploading ? (titleInProgress ?? t('UPLOAD_DRAWER_FILE.TITLE')) : titlePending;
  const info = isUploading ? (infoTextInProgress ?? t('UPLOAD_DRAWER_FILE.DESCRIPTION')) : infoTextPending;
  // In progress the main button is the one that asks to abort. Once asked, it offers to continue,
  // and the abort itself moves to the link.
  const buttonText = {
    [PENDING]: buttonTextPending ?? t('UPLOAD_DRAWER_FILE.BUTTON_CONTINUE'),
    [IN_PROGRESS]: buttonTextInProgress ?? t('UPLOAD_DRAWER_FILE.LINK'),
    [ABORT_REQUESTED]: buttonTextAbortRequested ?? t('UPLOAD_DRAWER_FILE.BUTTON_CONTINUE'),
  }[state];
  const linkText = isUploading
    ? (abortLinkTextInProgress ?? t('UPLOAD_DRAWER_FILE.LINK'))
    : (abortLinkTextPending ?? t('GLOBAL.CANCEL'));

  const onButtonPress = () => {
    // From PENDING this is the start; from ABORT_REQUESTED it withdraws the request to abort.
    setState(state === IN_PROGRESS ? ABORT_REQUESTED : IN_PROGRESS);
    // `state` is still the value of this render, because `setState` takes effect on the next one.
    // Without the test, withdrawing an abort would start the upload again.
    if (state === PENDING) onStartPressed?.();
  };

  return (
    <View {...others} style={[styles.drawer, style]}>
      <DrawerScroll>
        <View style={styles.body}>
          <View>
            <Icon name="mobile-download" size="statusBig" color="black" backgroundColor={COLORS.BG_TEXT_INPUTS} />
            {isUploading && (
              <CircularProgressIndicator size={32} strokeWidth={3} fillColor="transparent" style={styles.ring} />
            )}
          </View>
          {!!title && (
            <Text type="TEXT_H4" role="heading" customStyle={styles.centred}>
              {title}
            </Text>
          )}
          {!!subTitle && (
            <Text type="TEXT_B5" customStyle={styles.centred}>
              {subTitle}
            </Text>
          )}
          {!!info && <Text customStyle={styles.info}>{info}</Text>}
          {isUploading && (
            <StepProgressBar
              currentStep={progress}
              fillColor={state === ABORT_REQUESTED ? COLORS.YELLOW_NORMAL : undefined}
              style={styles.bar}
            />
          )}
        </View>
      </DrawerScroll>
      <UploadButtons
        buttonText={buttonText}
        onButtonPress={onButtonPress}
        abortLink={state === IN_PROGRESS ? undefined : { text: linkText, onPress: onAbortPressed }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  drawer: { flexShrink: 1, paddingHorizontal: PADDING.DEFAULT },
  body: { alignItems: 'center', gap: MARGIN.DEFAULT, paddingVertical: 32 },
  ring: { position: 'absolute', top: -12, right: -20 },
  centred: { textAlign: 'center' },
  info: { textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_4 },
  bar: { width: '90%' },
});
