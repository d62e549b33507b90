import { useEffect, useEffectEvent, useState } from 'react';
import { getFwVersion } from '../../../devicelibs';
import { error } from '../../../platform/logger';
import { useLoader } from '../../../ui';
import { compareVersions } from '../compareVersions';

const ATTEMPTS = 3;
const RESTART_TIME = 15_000;

interface Options {
  /** The release on offer */
  fwRelease?: string;
  /** Whether to read the version. A panel that needs a recovery does not answer. */
  isAsked: boolean;
  onVersion: (version: string) => void;
}

/** Reads the firmware version of the panel behind the KEY, under the busy overlay: at first, and after each update. */
export const usePanelVersion = ({ fwRelease = '', isAsked, onVersion }: Options) => {
  const { setLoader } = useLoader();
  const tell = useEffectEvent(onVersion);
  // Undefined until the panel has answered
  const [isOutdated, setOutdated] = useState<boolean>();
  const [isSilent, setSilent] = useState(false);
  const [updates, setUpdates] = useState(0);

  useEffect(() => {
    if (!isAsked) return;
    let isWanted = true;

    const getCurrentVersion = async () => {
      for (let attempt = 0; attempt < ATTEMPTS && isWanted; attempt += 1) {
        setLoader(true);
        try {
          const [version] = ((await getFwVersion())?.FwVersion ?? '').split(' - ');
          if (!isWanted) return;
          setOutdated(compareVersions(fwRelease, version) > 0);
          tell(version);
          return;
        } catch (failure) {
          error({ file: 'firmware-local-vyka-update', functionName: 'getCurrentVersion' }, failure);
        } finally {
          if (isWanted) setLoader(false);
        }
      }
      if (isWanted) setSilent(true);
    };

    setLoader(true);
    const wait = setTimeout(getCurrentVersion, updates ? RESTART_TIME : 0);
    return () => {
      isWanted = false;
      clearTimeout(wait);
      setLoader(false);
    };
  }, [isAsked, fwRelease, updates, setLoader]);

  return { isOutdated, isSilent, readAfterRestart: () => setUpdates((count) => count + 1) };
};
