import type { CommandFunction, JNManager } from '../manager/JNManager';
import type { JNResult } from '../types';
import { printError } from '../utils';

type CommandName = Extract<keyof JNManager, `send${string}Packet` | `sessionProgram${string}`>;
type ParamsOf<Name extends CommandName> = Parameters<JNManager[Name]>;

/**
 * One call of an operation. Its commands share a request id and a result record, into which their replies are read. A
 * `command` rejects with the record of the queue. A `step` is a command whose failure also fails the operation, with
 * the command's name in the message. The variants with "Aside" read the reply into a separate record, and leave the
 * result as it is.
 */
export class JNRequest {
  constructor(
    private readonly manager: JNManager,
    readonly id: number,
    readonly result: JNResult,
  ) {}

  command<Name extends CommandName>(name: Name, ...params: ParamsOf<Name>) {
    return this.queue(name, params, this.result);
  }

  commandAside<Name extends CommandName>(name: Name, ...params: ParamsOf<Name>) {
    return this.queue(name, params, {});
  }

  step<Name extends CommandName>(name: Name, ...params: ParamsOf<Name>) {
    return this.command(name, ...params).catch(() => this.fail(`ERROR: ${name}`));
  }

  stepAside<Name extends CommandName>(name: Name, ...params: ParamsOf<Name>) {
    return this.commandAside(name, ...params).catch(() => this.fail(`ERROR: ${name}`));
  }

  fail(message: string): never {
    printError(message);
    this.result.Success = false;
    this.result.ErrorMessage = message;
    throw this.result;
  }

  private queue(name: CommandName, params: unknown[], record: JNResult) {
    return this.manager.addCommandToQueue(this.manager[name] as CommandFunction<unknown[]>, record, this.id, params);
  }
}
