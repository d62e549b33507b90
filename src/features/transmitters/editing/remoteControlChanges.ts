import { SLICE } from '../../../domain/enumerations/boardUsers';
import type { RadioControlButton, Transmitter, TransmitterGroup } from '../../../domain/records/boardUsers';
import { setTransmitterState } from './setTransmitterState';

/** Converts a button to the board user that the board stores for it. */
export const toBoardUser = (
  { id, activated, edited, ...button }: RadioControlButton,
  { type, typeDescription }: Pick<Transmitter, 'type' | 'typeDescription'>,
): Transmitter => setTransmitterState({ ...button, type, typeDescription });

/**
 * The board users to create, change and delete so that a stored remote control gets these buttons. `createdBefore`
 * holds the board users that an earlier save created before it failed.
 */
export const changesOfRemoteControl = (
  group: TransmitterGroup,
  buttons: RadioControlButton[],
  newIds: number[],
  createdBefore: Transmitter[],
) => {
  const stored = (button: RadioControlButton) => ({
    ...toBoardUser(button, group),
    position: group.items.find(({ code }) => code === button.code)?.position,
  });
  const codeOfNew = ({ id }: RadioControlButton) => `0${id - 1}00000000${group.codeBase.slice(SLICE.EIGHT)}`;

  const switchedOffSince = createdBefore.filter(({ code }) =>
    buttons.some((button) => !button.code && !button.activated && codeOfNew(button) === code),
  );

  return {
    created: buttons
      .filter(({ id }) => newIds.includes(id))
      .map((button) => ({ ...toBoardUser(button, group), code: codeOfNew(button) })),
    changed: buttons.filter(({ edited, activated }) => edited && activated).map(stored),
    removed: [...buttons.filter(({ edited, activated }) => edited && !activated).map(stored), ...switchedOffSince],
  };
};
