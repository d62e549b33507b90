/*
 * Ties one downloader to a component and returns its functions together with the current progress,
 * so that each change of the progress renders the component again.
 */
import { useState } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import { useLatest } from '../../../ui';
import type { FirmwareLogLevel } from './downloadStatus';
import { createFirmwaresDownloader, NO_PROGRESS } from './firmwaresDownloader';

/** A download continues after the component that started it has unmounted, and still calls `onDownloadCompleted`. */
export const useFirmwaresDownload = (onDownloadCompleted?: () => void, logLevel?: FirmwareLogLevel) => {
  const store = useAppStore();
  const [progress, setProgress] = useState(NO_PROGRESS);
  // The downloader is created once, while the callback may be a new one at each render; without
  // this it would keep calling the first.
  const latest = useLatest(onDownloadCompleted);

  const [downloader] = useState(() =>
    createFirmwaresDownloader(store, {
      logLevel,
      // Changes are partial and are merged into the held values. The function form keeps changes
      // in quick succession from overwriting each other.
      onProgress: (change) => setProgress((held) => ({ ...held, ...change })),
      onDownloadCompleted: () => latest.current?.(),
    }),
  );
  return { ...downloader, ...progress };
};
