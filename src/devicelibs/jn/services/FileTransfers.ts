import { crc16Xmodem } from '../codec';
import { FW_UPDATE_MAX_PKT_SIZE, MainOperation } from '../defines';
import { getFwUpgradeFileData } from '../manager/upgradeFile';
import type { EntryPanel } from '../models/EntryPanel';
import type { JNResult, ProgressCallback } from '../types';
import { chunksOf, messageOf } from '../utils';
import type { JNRequest } from './JNRequest';
import { type AbortFlag, ServicesCore } from './ServicesCore';

type Transfer = { name: string; abortFlag: AbortFlag; request: JNRequest; onProgress: ProgressCallback };

/** False when an abort was already requested. */
const requestAbort = (flag: AbortFlag) => {
  if (flag.value) return false;
  flag.value = true;
  return true;
};

/** The part of `JNServices` that sends files: the panel's firmware, the video sensor's settings, Bluetooth firmware. */
export class FileTransfers extends ServicesCore {
  private readonly _entryPanelFwUpdateAbortRequested: AbortFlag = { value: false };
  private readonly _entryPanelVideoSensorCfgUpdateAbortRequested: AbortFlag = { value: false };
  private readonly _entryPanelBtFwUpdateAbortRequested: AbortFlag = { value: false };

  abortEntryPanelFwUpdate() {
    return requestAbort(this._entryPanelFwUpdateAbortRequested);
  }

  abortEntryPanelVideoSensorCfgUpdate() {
    return requestAbort(this._entryPanelVideoSensorCfgUpdateAbortRequested);
  }

  abortEntryPanelBtFwUpdate() {
    return requestAbort(this._entryPanelBtFwUpdateAbortRequested);
  }

  abortAllRequests() {
    this.abortEntryPanelFwUpdate();
    this.abortEntryPanelVideoSensorCfgUpdate();
    this.abortEntryPanelBtFwUpdate();
    this.manager.clearCommandsQueue();
    return true;
  }

  /** Ends without GOODBYE, because the panel restarts. In recovery mode the panel is already in its bootloader. */
  entryPanelFwUpdate(
    entryPanel: EntryPanel,
    upgradeFilePath: string,
    bootloaderMode: boolean,
    recoveryMode: boolean,
    onProgress: ProgressCallback,
    fromAssets = false,
  ) {
    return this.transfer('entryPanelFwUpdate', this._entryPanelFwUpdateAbortRequested, onProgress, async (transfer) => {
      const { request } = transfer;
      if (recoveryMode && !bootloaderMode) request.fail('ERROR: recoveryMode can be used only in bootloaderMode');
      const image = await this.readFile(transfer, upgradeFilePath, fromAssets);

      const operation = bootloaderMode
        ? MainOperation.ENTRY_PANEL_BOOTLOADER_FW_UPDATE
        : MainOperation.ENTRY_PANEL_APP_FW_UPDATE;
      await this.sessionProgramStartWrapper(request.result, request.id, operation, recoveryMode);
      this.updateFwUpdateProgress(onProgress, 0);

      const entersBootloader = bootloaderMode && !recoveryMode;
      if (!bootloaderMode) await this.sendToolProgEnterPacketWrapper(request.result, request.id);
      if (entersBootloader) {
        await request.step('sendResetStateMachinePacket');
        await request.stepAside('sendSerialNumberPacket', entryPanel.serialNumber);
      }

      try {
        if (entersBootloader) await request.step('sendRebootToBootloaderPacket');
        await request.step('sendFwUpdateStartPacket', image.length, bootloaderMode);
        await this.sendChunks(transfer, image, (chunk, offset) =>
          request.step('sendFwUpdateDataPacket', chunk, offset, bootloaderMode),
        );
      } catch (failure) {
        // Ends the load by a restart, or the panel would stay in the middle of it.
        await request.commandAside('sendFwUpdateRebootPacket', bootloaderMode);
        throw failure;
      }
      await request.step('sendFwUpdateRebootPacket', bootloaderMode);
    });
  }

  entryPanelVideoSensorCfgUpdate(cfgFilePath: string, onProgress: ProgressCallback, fromAssets = false) {
    const abortFlag = this._entryPanelVideoSensorCfgUpdateAbortRequested;
    return this.transfer('entryPanelVideoSensorCfgUpdate', abortFlag, onProgress, async (transfer) => {
      const { request } = transfer;
      const file = await this.readFile(transfer, cfgFilePath, fromAssets);
      await this.startAutotest(transfer, MainOperation.ENTRY_PANEL_VIDEO_SENSOR_CFG_UPDATE);
      await this.sendChunks(transfer, file, (chunk, offset) => request.step('sendJnExtFlashPacket', chunk, offset));
      await request.step('sendJnPillCrcPacket', file.length, crc16Xmodem(file));
      await this.entryPanelVideoSensorCfgUpdateEnd(request.result, request.id);
    });
  }

  entryPanelVideoSensorCfgUpdateEnd(result: JNResult, requestId: number) {
    const request = this.requestOf(result, requestId);
    return this.stopAutotest(request).catch(() => request.fail('ERROR: entryPanelVideoSensorCfgUpdateEnd'));
  }

  entryPanelBtFwUpdate(upgradeFilePath: string, onProgress: ProgressCallback, fromAssets = false) {
    const abortFlag = this._entryPanelBtFwUpdateAbortRequested;
    return this.transfer('entryPanelBtFwUpdate', abortFlag, onProgress, async (transfer) => {
      const { request } = transfer;
      const image = await this.readFile(transfer, upgradeFilePath, fromAssets);
      await this.startAutotest(transfer, MainOperation.ENTRY_PANEL_BT_FW_UPDATE);
      await request.step('sendBtFwUpdateStartPacket', image.length);
      await this.sendChunks(transfer, image, (chunk, offset) =>
        request.step('sendBtFwUpdateDataPacket', chunk, offset),
      );
      await this.entryPanelBtFwUpdateEnd(request.result, request.id);
    });
  }

  async entryPanelBtFwUpdateEnd(result: JNResult, requestId: number) {
    const request = this.requestOf(result, requestId);
    try {
      await request.command('sendBtFwUpdateRebootPacket');
      return await this.stopAutotest(request);
    } catch {
      return request.fail('ERROR: entryPanelBtFwUpdateEnd');
    }
  }

  private transfer(
    name: string,
    abortFlag: AbortFlag,
    onProgress: ProgressCallback,
    steps: (transfer: Transfer) => Promise<void>,
  ) {
    abortFlag.value = false;
    return this.operate(async (request) => {
      await steps({ name, abortFlag, request, onProgress });
      this.updateFwUpdateProgress(onProgress, 100);
    });
  }

  private async readFile(transfer: Transfer, path: string, fromAssets: boolean) {
    const { request } = transfer;
    const file = await getFwUpgradeFileData(path, fromAssets).catch((failure) => request.fail(messageOf(failure)));
    this.failIfAborted(transfer);
    return file;
  }

  private async sendChunks(
    transfer: Transfer,
    file: Uint8Array,
    send: (chunk: Uint8Array, offset: number) => Promise<unknown>,
  ) {
    for (const { chunk, offset } of chunksOf(file, FW_UPDATE_MAX_PKT_SIZE)) {
      await send(chunk, offset);
      this.updateFwUpdateProgress(transfer.onProgress, ((offset + chunk.length) * 100) / file.length);
      this.failIfAborted(transfer);
    }
  }

  private failIfAborted({ name, abortFlag, request }: Transfer) {
    if (this.checkAbortRequested(abortFlag, name)) request.fail(`${name} aborted`);
  }

  private async startAutotest({ request, onProgress }: Transfer, operation: MainOperation) {
    await this.sessionProgramStartWrapper(request.result, request.id, operation);
    await request.step('sendStartAutotestPacket');
    this.updateFwUpdateProgress(onProgress, 0);
  }

  /** Sends GOODBYE even during a manual tool-programming session. */
  private async stopAutotest(request: JNRequest) {
    await request.command('sendStopAutotestPacket');
    return request.command('sessionProgramEnd');
  }
}
