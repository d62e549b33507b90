import { FirmwaresStackScreen, VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { isDeviceOnline } from '../../../domain/devices/deviceStatus';
import type { FwUpdateComponent } from '../../../domain/enumerations/firmware';
import { installationsSelectors } from '../../../domain/installations';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, ListPressableDrawer, useBottomSheet } from '../../../ui';
import { getDownloadFileData, getDownloadFileDataLocalList } from '../../firmware/firmwares.selectors';
import { modelIdToGwLocalStr } from '../../firmware/firmwares.utils';
import { useFilesOnPhone } from '../../firmware/update/useFilesOnPhone';
import type { VykaStackProps } from '../routes';
import { useModule } from './useModule';

/** The firmware entries of a module's menu: an update through the cloud or on site, and a recovery. */
export const useModuleFirmware = ({ navigation, route }: VykaStackProps<VykaStackScreen.MODULE_CONFIGURATION>) => {
  const { device, moduleId } = route.params;
  const { t } = useTranslation();
  const { getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const findFilesOnPhone = useFilesOnPhone();
  const { hasFwUgrade, getVersion } = useModule({ deviceId: device.id, moduleId });
  const isOnline = useAppSelector((state) =>
    isDeviceOnline(installationsSelectors.getInstallationDeviceStatus(state, device.id)),
  );
  const ofGateway = { device: modelIdToGwLocalStr(device.modelId) };

  const loadOnSite = async (files: DownloadFileData[], recoveryMode?: boolean) => {
    const downloadFileDataList = await findFilesOnPhone(files);
    if (!downloadFileDataList.length) return;
    navigation.navigate(MainStackScreen.FIRMWARE_STACK, {
      screen: FirmwaresStackScreen.FIRMWARE_LOCAL,
      params: { downloadFileDataList, recoveryMode },
    });
  };

  const update = (lte: boolean) => {
    close();
    const entry = getVersion(lte);
    if (!entry) return;
    // On site only the gateway's own firmware can be loaded, whichever module was chosen.
    if (!isOnline) return loadOnSite(getDownloadFileData(getState(), ofGateway));
    navigation.navigate(VykaStackScreen.FIRMWARE_REMOTE_UPDATE, {
      device,
      fwVersion: entry.availableUpdate ? entry.availableFWVersion : entry.deviceFWVersion,
      hasAvailableUpdate: !!entry.availableUpdate,
      component: entry.component as FwUpdateComponent,
    });
  };

  const chooseUpdate = () => {
    if (!hasFwUgrade(true)) return update(false);
    const entry = { iconName: 'update-fw', canMyRole: true };
    const parts = [
      { ...entry, text: t('VYKA_MODULE_CONFIGURATION.UPDATE_FW'), onPress: () => update(false) },
      { ...entry, text: t('VYKA_MODULE_CONFIGURATION.UPDATE_LTE'), disabled: !isOnline, onPress: () => update(true) },
    ];
    open({
      id: BOTTOM_SHEET_ID.UPDATE_FW,
      title: t('VYKA_MODULE_CONFIGURATION.UPDATES_FW'),
      content: <ListPressableDrawer data={parts} />,
    });
  };

  const recover = () => {
    close();
    loadOnSite(getDownloadFileDataLocalList(getState(), ofGateway), true);
  };

  return { canBeUpdated: hasFwUgrade(), chooseUpdate, recover };
};
