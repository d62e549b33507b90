/*
 * Shows the progress of a download that begins with the drawer. The hook does the work and
 * supplies the counters; the component turns them into a step, a title and a button to stop.
 */
import type { ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText } from '../../../ui';
import { TransferDrawer } from '../update/TransferDrawer';
import { useDownloadOfMissingFiles } from './useDownloadOfMissingFiles';

export const DownloadDrawerFiles = ({ onClose, ...others }: ViewProps & { onClose: () => void }) => {
  const { t } = useTranslation();
  const {
    firmwaresToDownload,
    firmwaresDownloaded,
    firmwareFileName,
    firmwareDownloadPercentage,
    onStopFirmwaresDownload,
  } = useDownloadOfMissingFiles(onClose);
  // The total is 0 while the catalogue is fetched and the files are checked, so until then there
  // is no title, no progress and nothing to stop.
  const isCounted = firmwaresToDownload > 0;
  // With 3 files, 0 finished gives step 1; after the third, 3 + 1 is capped to 3.
  const step = Math.min(firmwaresDownloaded + 1, firmwaresToDownload);

  const stop = () => {
    onStopFirmwaresDownload();
    onClose();
  };

  return (
    <TransferDrawer
      {...others}
      title={
        isCounted ? t('DOWNLOAD_DRAWER_FILES.STEPS', { firmwaresDownloaded: step, firmwaresToDownload }) : undefined
      }
      filename={firmwareFileName}
      description={t('DOWNLOAD_DRAWER_FILES.DESCRIPTION')}
      progress={isCounted ? { step, steps: firmwaresToDownload, percentage: firmwareDownloadPercentage } : undefined}
    >
      <ButtonText leftIcon="close" disabled={!isCounted} onPress={stop}>
        {t('DOWNLOAD_DRAWER_FILES.BUTTON')}
      </ButtonText>
    </TransferDrawer>
  );
};
