import type { VirtualAutomationInitRequest } from '../../../api/gateways.api';
import type { NewAutomationData } from '../../../domain/records/devices';
import { BVQDefines } from '../../../platform/boardServices';

export const readsAsNonZeroNumber = (text: string) => !!Number(text);

/** Whether the field of the board's address accepts the text. */
export const isAddressText = (text: string) => /^\d*$/.test(text) || readsAsNonZeroNumber(text);

export const isBvqAddress = (typed: number | string) => {
  const address = Number(typed);
  return (
    typed !== '' &&
    Number.isInteger(address) &&
    address >= BVQDefines.BVQ_ADDRESS_MIN &&
    address <= BVQDefines.BVQ_ADDRESS_MAX
  );
};

export const isProductChosen = (data: NewAutomationData) =>
  !!(data.automationClass && data.automationSeriesName && data.automationModelName && data.automationBoardName) &&
  isBvqAddress(data.bvqItemId);

export const isVirtualAutomationComplete = ({
  automationName,
  automationDescription,
  iconName,
  inputs,
  outputs,
}: NewAutomationData) => !!(automationName && automationDescription && iconName) && inputs.length + outputs.length > 0;

/** Removes the terminal if it is on, and otherwise adds it at the end. */
export const toggled = (terminals: number[], terminal: number) =>
  terminals.includes(terminal) ? terminals.filter((other) => other !== terminal) : [...terminals, terminal];

/** Lists inputs and outputs alternately, each in the order in which they were switched on. */
export const terminalsOf = ({
  inputs,
  outputs,
}: Pick<NewAutomationData, 'inputs' | 'outputs'>): VirtualAutomationInitRequest => ({
  Terminals: Array.from({ length: Math.max(inputs.length, outputs.length) }).flatMap((_, place) => [
    ...(place < inputs.length ? [{ InputId: inputs[place] }] : []),
    ...(place < outputs.length ? [{ OutputId: outputs[place] }] : []),
  ]),
});
