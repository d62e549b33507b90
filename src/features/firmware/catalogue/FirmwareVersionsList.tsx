/*
 * Shows the hardware versions of one device as headings that open to reveal their firmware
 * releases. The device is read from the store by the two names in the route. A press on a release
 * passes the whole record to the detail screen, which then needs no lookup of its own.
 */
import { useState } from 'react';
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import type { FwHwVersion, FwRelease } from '../../../domain/records/firmware';
import { useTranslation } from '../../../i18n/i18n';
import { ScreenContainer, SimpleHeader } from '../../../ui';
import { getFirmwaresDevice } from '../firmwares.selectors';
import type { FirmwaresStackProps } from '../routes';
import { markedIfTest } from '../useTitleWithStage';
import { CatalogueRow } from './CatalogueRow';

/**
 * One heading with its releases. Test releases get a mark in their text through `markedIfTest`.
 */
const HardwareVersion = ({
  name,
  fwReleases,
  onReleasePress,
}: FwHwVersion & { onReleasePress: (release: FwRelease) => void }) => {
  const { t } = useTranslation();
  // Held per hardware version, so several can be open at once. They start closed, and the parent's
  // `key` ties this state to the name of the version.
  const [isOpen, setOpen] = useState(false);

  return (
    <>
      <CatalogueRow
        icon="mobile-download"
        text={`${t('FIRMWARE_VERSIONS_LIST.HARDWARE')} ${name}`}
        isOpen={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen &&
        fwReleases.map((release) => (
          <CatalogueRow
            key={release.fwReleaseVersion}
            isNested
            icon="document"
            text={markedIfTest(`${t('FIRMWARE_VERSIONS_LIST.FIRMWARE')} ${release.fwReleaseVersion}`, release.fwIsTest)}
            onPress={() => onReleasePress(release)}
          />
        ))}
    </>
  );
};

/** The releases of one device, under its hardware versions. */
export const FirmwareVersionsList = ({
  route,
  navigation,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_VERSIONS_LIST>) => {
  const { title, categoryName, deviceName } = route.params;
  // Undefined when the store has no such device; the screen then shows its header and no rows.
  const device = useAppSelector((state) => getFirmwaresDevice(state, categoryName, deviceName));
  const openRelease = (fWRelease: FwRelease) =>
    navigation.navigate(FirmwaresStackScreen.FIRMWARE_VERSION_DETAIL, { fWRelease });

  return (
    <ScreenContainer header={<SimpleHeader title={title} hasBottomBorder onBackPress={navigation.goBack} />}>
      {device?.hwVersions.map((hwVersion) => (
        <HardwareVersion key={hwVersion.name} {...hwVersion} onReleasePress={openRelease} />
      ))}
    </ScreenContainer>
  );
};
