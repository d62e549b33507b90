/*
 * Frames the update screens with a header and a container whose own scrolling is off, because the
 * template inside scrolls its upper part. The default header goes back one screen; callers with
 * other needs pass their own.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useTranslation } from '../../../i18n/i18n';
import { ScreenContainer, SimpleHeader } from '../../../ui';

export const UpdateHeader = ({ title }: { title?: string }) => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  return (
    <SimpleHeader
      title={title ?? t('AUTOMATION_SETUP_AND_CONFIG.FIRMWARE_UPGRADE')}
      hasBottomBorder
      onBackPress={goBack}
    />
  );
};

/** The frame around a `FirmwareUpdateTemplate`. */
export const UpdateScreen = ({ header = <UpdateHeader />, children }: { header?: ReactNode; children: ReactNode }) => (
  <ScreenContainer disableScroll header={header}>
    {children}
  </ScreenContainer>
);
