/*
 * Fills `TransferDrawer` with the texts and buttons of an upload. The only state is whether the
 * user is being asked to confirm a cancel; it switches the colour, the label of the main button
 * and the cancel link together.
 */
import { useState } from 'react';
import type { ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, UploadButtons } from '../../../ui';
import { TransferDrawer } from './TransferDrawer';

interface FwDrawerTemplateProps extends ViewProps {
  filename: string;
  /** In percent */
  progress: number;
  /**
   * Without it, the link only closes the drawer.
   */
  onAbortPress?: () => void;
  /** Called after `onAbortPress`, to close the drawer. */
  onLinkPress: () => void;
}

/** Shows the progress of an upload. Cancelling takes two presses, and the upload continues between them. */
export const FwDrawerTemplate = ({
  filename,
  progress,
  onAbortPress,
  onLinkPress,
  ...others
}: FwDrawerTemplateProps) => {
  const { t } = useTranslation();
  // The main button toggles this: the first press asks, the next one withdraws the question.
  const [isAsking, setAsking] = useState(false);

  const cancel = () => {
    onAbortPress?.();
    onLinkPress();
  };

  // The ring gets the percentage as steps out of 100, so a progress of 42 is step 42 of 100 in the
  // ring and 42 in the bar.
  return (
    <TransferDrawer
      {...others}
      title={t('UPLOAD_DRAWER_FILE.TITLE')}
      filename={filename}
      description={t('UPLOAD_DRAWER_FILE.DESCRIPTION')}
      progress={{ step: progress, steps: 100, percentage: progress }}
      color={isAsking ? COLORS.YELLOW_NORMAL : undefined}
    >
      <UploadButtons
        buttonText={t(isAsking ? 'UPLOAD_DRAWER_FILE.BUTTON_CONTINUE' : 'UPLOAD_DRAWER_FILE.BUTTON_ABORT')}
        onButtonPress={() => setAsking(!isAsking)}
        abortLink={isAsking ? { leftIcon: 'close', text: t('UPLOAD_DRAWER_FILE.LINK'), onPress: cancel } : undefined}
      />
    </TransferDrawer>
  );
};
