import { J6JnMessageVariant, MainOperation, ModularBusDevType, SimStatus } from '../defines';
import type { EntryPanel } from '../models/EntryPanel';
import type { ProgressCallback, ProvisioningPackage } from '../types';
import { toHexString } from '../utils';
import { FileTransfers } from './FileTransfers';
import { programInternalDevice, programPanel, SYS01_SEQUENCE } from './plantProgramming';
import { writeProvisioningPackage } from './provisioning';

const { READ, WRITE } = J6JnMessageVariant;

/**
 * The operations on an entry panel. Each resolves with its result record, or rejects with that record and the message
 * of the failed step. Run only one at a time, because they share the manager's current operation.
 */
export class JNServices extends FileTransfers {
  private readonly _entryPanelSys01CmdSequence = SYS01_SEQUENCE;

  entryPanelAutodetect() {
    return this.inSession(MainOperation.ENTRY_PANEL_AUTODETECT);
  }

  entryPanelFwVersionGet(devType = ModularBusDevType.MAIN) {
    return this.inSession(MainOperation.ENTRY_PANEL_FW_VERSION_GET, (request) =>
      request.step('sendFwVersionReqPacket', devType),
    );
  }

  entryPanelBtFwVersionGet() {
    return this.entryPanelFwVersionGet(ModularBusDevType.BT);
  }

  entryPanelVideoSensorTypeGet() {
    return this.inSession(MainOperation.ENTRY_PANEL_VIDEO_SENSOR_TYPE_GET, (request) =>
      request.step('sendVideoSensorTypeReqPacket'),
    );
  }

  entryPanelToolProgEnterManual() {
    return this.operate(async ({ result, id }) => {
      await this.sessionProgramStartWrapper(result, id, MainOperation.ENTRY_PANEL_TOOL_PROG_ENTER_MANUAL);
      await this.sendToolProgEnterPacketWrapper(result, id);
      this._toolProgManualSessionStarted = true;
    });
  }

  entryPanelToolProgExitManual() {
    return this.operate(async (request) => {
      // The wrappers send nothing during a manual session, so the commands are called directly.
      await request.step('sendToolProgExitPacket');
      await request.step('sessionProgramEnd');
      this._toolProgManualSessionStarted = false;
    });
  }

  entryPanelMccMncGet() {
    return this.inToolProgramming(MainOperation.ENTRY_PANEL_MCC_MNC_GET, (request) =>
      request.step('sendJnMccMncPacket', READ),
    );
  }

  entryPanelApnSet(apn: string) {
    return this.inToolProgramming(MainOperation.ENTRY_PANEL_APN_SET, (request) =>
      request.step('sendJnApnPacket', WRITE, apn),
    );
  }

  entryPanelSimPinStatusGet() {
    return this.inToolProgramming(MainOperation.ENTRY_PANEL_SIM_PIN_GET, (request) =>
      request.step('sendJnSimPinPacket', READ),
    );
  }

  entryPanelSimPinSet(pin: string, status = SimStatus.LOCKED_WITH_PIN) {
    return this.inToolProgramming(MainOperation.ENTRY_PANEL_SIM_PIN_SET, (request) =>
      request.step('sendJnSimPinPacket', WRITE, status, pin),
    );
  }

  entryPanelProvisioningPackageSet(provisioning: ProvisioningPackage) {
    return this.inToolProgramming(MainOperation.ENTRY_PANEL_PROVISIONING_PACKAGE_SET, (request) =>
      writeProvisioningPackage(request, provisioning),
    );
  }

  /** The session stays open until `devicesCollectStop`. */
  devicesCollectStart(onSerialNumber: (serialNumber: string) => void) {
    return this.operate(async (request) => {
      await this.sessionProgramStartWrapper(request.result, request.id, MainOperation.ID_COLLECT);
      await request.step('sendMacJ6IdCollectPacket', true);
      this.manager.setAsyncEventsCallback(onSerialNumber);
      this.manager.setCurrMainOperation(MainOperation.ID_COLLECT_ONGOING);
    });
  }

  devicesCollectStop() {
    return this.operate(async (request) => {
      this.manager.resetAsyncEventsCallback();
      await request.step('sendMacJ6IdCollectPacket', false);
      await this.sessionProgramEndWrapper(request.result, request.id);
    });
  }

  /** The session stays open until `rfidCollectStop`. */
  rfidCollectStart(onTag: (code: string) => void) {
    return this.operate(async ({ result, id }) => {
      await this.sessionProgramStartWrapper(result, id, MainOperation.RFID_COLLECT);
      this.manager.setAsyncEventsCallback(onTag);
      this.manager.setCurrMainOperation(MainOperation.RFID_COLLECT_ONGOING);
    });
  }

  rfidCollectStop() {
    return this.operate(({ result, id }) => {
      this.manager.resetAsyncEventsCallback();
      return this.sessionProgramEndWrapper(result, id);
    });
  }

  /** Programs all internal devices, then the panel. Devices that do not answer are listed in the result and skipped. */
  plantProgram(entryPanel: EntryPanel, onProgress: ProgressCallback) {
    return this.operate(async (request) => {
      const failedSerialNumbers: string[] = [];
      request.result.SnFailedList = failedSerialNumbers;
      await this.sessionProgramStartWrapper(request.result, request.id, MainOperation.PLANT_PROGRAM);
      this.updateFwUpdateProgress(onProgress, 0);

      const devices = entryPanel.internalDevices;
      const turnTo = async (position: number) => {
        await request.step('sendResetStateMachinePacket');
        this.updateFwUpdateProgress(onProgress, (position * 100) / (devices.length + 1));
      };
      for (const [position, device] of devices.entries()) {
        await turnTo(position);
        const isProgrammed = await programInternalDevice(request, entryPanel, device);
        if (!isProgrammed) failedSerialNumbers.push(toHexString(device.serialNumber));
      }
      await turnTo(devices.length);
      await programPanel(request, entryPanel, this._entryPanelSys01CmdSequence);

      await request.step('sendResetStateMachinePacket');
      await this.sessionProgramEndWrapper(request.result, request.id);
      this.updateFwUpdateProgress(onProgress, 100);
    });
  }
}
