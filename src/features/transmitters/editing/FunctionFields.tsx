/*
 * Draws the select fields that the editors of new and existing board users share. The device in
 * the store decides the layout: one model adds a field for each connected automation. The chosen
 * texts come from the parent, while a press opens a drawer from
 * `useChooseTransmitterFunctionDrawer`.
 */
import { useAppSelector } from '../../../app/storeHooks';
import { isKDO24230 } from '../../../domain/devices/deviceKinds';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes } from '../../../ui';
import { useChooseTransmitterFunctionDrawer } from './useChooseTransmitterFunctionDrawer';

interface FunctionFieldsProps {
  deviceId: number;
  functionText?: string;
  /**
   * Called with the `bvqItemId` of a connected automation; undefined leaves that field without a
   * value.
   */
  commandTextOf: (bvqItemId: number) => string | undefined;
  /** A text before the name of each connected automation */
  commandMark?: string;
  /**
   * Also takes the press handlers away, so no drawer can be opened from these fields.
   */
  disabled?: boolean;
}

/** The fields for a board user's function and for its command to each automation connected to the board. */
export const FunctionFields = ({
  deviceId,
  functionText,
  commandTextOf,
  commandMark = '',
  disabled = false,
}: FunctionFieldsProps) => {
  const { t } = useTranslation();
  const device = useAppSelector((state) => installationsSelectors.getDeviceById(state, deviceId));
  const { openChooseFunctionDrawer, openChooseCommandToConnectedAutomationDrawer } =
    useChooseTransmitterFunctionDrawer(deviceId);
  // On this model the board user's own function is optional and has another label, because
  // commands to the connected automations can be chosen as well.
  const drivesOthers = isKDO24230(device?.modelId);

  // The device may not be found and its automations may be absent; then only the function field is
  // drawn. An automation without a name is labelled with the mark alone.
  return (
    <>
      <Inputs
        id="function-type"
        type={InputTypes.SELECT}
        placeholder={t(
          drivesOthers ? 'AUTOMATION_DETAILS.ACTION_OUTPUT' : 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_FUNCTION',
        )}
        isMandatory={!drivesOthers}
        value={functionText}
        disabled={disabled}
        onPress={disabled ? undefined : openChooseFunctionDrawer}
      />
      {drivesOthers &&
        device?.connectedAutomations?.map((automation, index) => (
          <Inputs
            key={automation.bvqItemId}
            id={`connectedAutomation-type${index}`}
            type={InputTypes.SELECT}
            placeholder={`${commandMark}${automation.name ?? ''}`}
            value={commandTextOf(automation.bvqItemId)}
            disabled={disabled}
            onPress={disabled ? undefined : () => openChooseCommandToConnectedAutomationDrawer(automation)}
          />
        ))}
    </>
  );
};
