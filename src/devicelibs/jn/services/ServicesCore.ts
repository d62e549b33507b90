import { emojiGreenCheck, emojiInfo } from '../customTypes';
import type { MainOperation } from '../defines';
import { Globals } from '../globals';
import { JNManager } from '../manager/JNManager';
import type { JNResult, ProgressCallback } from '../types';
import { printLog, progressiveIdGenerator } from '../utils';
import { JNRequest } from './JNRequest';

export type AbortFlag = { value: boolean };

/** The part of `JNServices` that its operations share: requests, sessions, aborts and progress. */
export class ServicesCore {
  protected readonly manager = new JNManager();
  /** While set, operations run inside the manual session, and neither open nor close one of their own. */
  protected _toolProgManualSessionStarted = false;
  private readonly nextRequestId = progressiveIdGenerator();
  private runningOperations = 0;

  constructor(verbose = false) {
    Globals.verboseLogging = verbose;
  }

  verboseLogging() {
    return Globals.verboseLogging;
  }

  setVerboseLogging(verbose: boolean) {
    Globals.verboseLogging = verbose;
  }

  /** The logged frames of the latest session, without secrets */
  get progLogs() {
    return this.manager.progLogs;
  }

  /** Reports an abort only once, because it clears the flag. */
  checkAbortRequested(flag: AbortFlag, operationName: string) {
    if (!flag.value) return false;
    flag.value = false;
    printLog(emojiInfo, `${operationName}: abort requested`);
    return true;
  }

  updateFwUpdateProgress(onProgress: ProgressCallback, percentage: number) {
    onProgress(Math.round(percentage));
  }

  sessionProgramStartWrapper(result: JNResult, requestId: number, operation: MainOperation, recoveryMode = false) {
    const isManual = this._toolProgManualSessionStarted;
    return this.requestOf(result, requestId).step('sessionProgramStart', operation, isManual, recoveryMode);
  }

  sessionProgramEndWrapper(result: JNResult, requestId: number) {
    return this.requestOf(result, requestId).step('sessionProgramEnd', this._toolProgManualSessionStarted);
  }

  sendToolProgEnterPacketWrapper(result: JNResult, requestId: number) {
    return this.requestOf(result, requestId).step('sendToolProgEnterPacket', this._toolProgManualSessionStarted);
  }

  sendToolProgExitPacketWrapper(result: JNResult, requestId: number) {
    return this.requestOf(result, requestId).step('sendToolProgExitPacket', this._toolProgManualSessionStarted);
  }

  protected requestOf(result: JNResult, requestId: number) {
    return new JNRequest(this.manager, requestId, result);
  }

  /** Runs one operation, and then closes the connection unless another operation or an open session needs it. */
  protected async operate(steps: (request: JNRequest) => Promise<unknown>) {
    const request = this.requestOf({}, this.nextRequestId());
    this.runningOperations++;
    try {
      await steps(request);
      printLog(emojiGreenCheck, `Request ${request.id} done`);
      return request.result;
    } finally {
      this.runningOperations--;
      const staysOpen = this.runningOperations > 0 || this._toolProgManualSessionStarted || this.manager.isCollecting;
      if (!staysOpen) this.manager.releaseConnection();
    }
  }

  protected inSession(operation: MainOperation, steps?: (request: JNRequest) => Promise<unknown>) {
    return this.operate(async (request) => {
      await this.sessionProgramStartWrapper(request.result, request.id, operation);
      await steps?.(request);
      await this.sessionProgramEndWrapper(request.result, request.id);
    });
  }

  protected inToolProgramming(operation: MainOperation, steps: (request: JNRequest) => Promise<unknown>) {
    return this.inSession(operation, async (request) => {
      await this.sendToolProgEnterPacketWrapper(request.result, request.id);
      await steps(request);
      await this.sendToolProgExitPacketWrapper(request.result, request.id);
    });
  }
}
