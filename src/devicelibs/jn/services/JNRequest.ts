import type { CommandFunction, JNManager } from '../manager/JNManager';
import type { JNResult } from '../types';
import { printError } from '../utils';

type CommandName = Extract<keyof JNManager, `send${string}Packet` | `sessionProgram${string}`>;
type ParamsOf<Name extends CommandName> = Parameters<JNManager[Name]>;

/**
 * One call of an operation: its commands share a request id, and the record that their replies are read into.
 *
 * A command rejects with the queue's own record. A step is a command whose failure fails the operation, under the
 * command's name. "Aside", the reply is read into a record of its own, and leaves the result as it is.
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
