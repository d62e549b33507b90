import { getUserInfo } from '../../account/auth.selectors';
import { CLOUD_OUT_OF_REACH } from '../../api/httpError';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { getDeviceModelByBoardClassBoardNameSeriesNameAndProductName } from '../../domain/devices/modelCatalogue';
import { installationsSelectors } from '../../domain/installations';
import { type OperationContext, refuse } from '../operation';

// Checks before an operation starts. Each one ends the operation if something is missing.

export const requireWriteAccess = (state: RootState) => {
  if (installationsSelectors.isReadOnlyMode(state)) refuse({ message: 'READ_ONLY_MODE', code: 0 });
};

export const refuseOffline = () => refuse(CLOUD_OUT_OF_REACH);

export const requireCloud = (state: RootState) => {
  if (settingsSelectors.isOffline(state)) refuseOffline();
};

export const NOT_STORABLE = 'ERROR ON SAVE LOCAL DATA';

/**
 * Call this before something made offline is created in the cloud. If the phone can't save the new identifier, its next
 * start would create it again.
 */
export const requireStorage = async ({ extra }: Pick<OperationContext, 'extra'>) => {
  if (!(await extra.canStoreUploads())) refuse({ message: NOT_STORABLE });
};

export const requireInstallation = (state: RootState, siteId: number) =>
  installationsSelectors.getInstallationById(state, siteId) ??
  refuse({ message: `No installation with siteId ${siteId}` });

// In two operations this message has a second blank.
export const WITH_TWO_BLANKS = 'Installation with siteId  ';

export const requireLocalInstallation = (state: RootState, siteId: number, text = 'Installation with siteId ') => {
  const installation = requireInstallation(state, siteId);
  return installation.isLocal ? installation : refuse({ message: `${text}${siteId} is not local` });
};

/** The device model chosen for the automation that is being added */
export const requireChosenModel = (state: RootState) => {
  const models = installationsSelectors.getDeviceModels(state);
  const { automationClass, automationBoardName, automationSeriesName, automationModelName, bvqItemId } =
    installationsSelectors.getAutomation(state).data;
  if (!(models && automationClass && automationBoardName && automationSeriesName && automationModelName && bvqItemId)) {
    return refuse({ message: 'DATA MISSING IN AUTOMATION DATA' });
  }
  const model = getDeviceModelByBoardClassBoardNameSeriesNameAndProductName(
    Object.values(models),
    automationClass,
    automationBoardName,
    automationSeriesName,
    automationModelName,
  );
  return model ?? refuse({ message: 'MISSING MODEL' });
};

export const hasEmail = (state: RootState) => !!getUserInfo(state)?.email;
