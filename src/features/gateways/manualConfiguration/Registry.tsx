/*
 * Two controlled text fields that edit the name and the description in the shared form of
 * `useDeviceInfo`. They hold no state of their own, so an edit that is not written to the store
 * leaves the stored value unchanged.
 */
import { useTranslation } from '../../../i18n/i18n';
import { Inputs } from '../../../ui';
import { useDeviceInfo } from './useDeviceInfo';

interface RegistryProps {
  /**
   * Only drops the ' (*)' mark from the placeholder; nothing is enforced here.
   */
  isDescriptionOptional?: boolean;
  /** Edits of the name for which this returns true are ignored. */
  refusesName?: (text: string) => boolean;
}

/** The name and the description of the new automation. */
export const Registry = ({ isDescriptionOptional, refusesName }: RegistryProps) => {
  const { t } = useTranslation();
  const { deviceInfo, setDeviceInfo } = useDeviceInfo();

  // In the name field, `||` makes the store update depend on the refusal: without `refusesName`
  // the left side is undefined and each edit is stored, while a returned true ends the expression
  // before `setDeviceInfo`.
  return (
    <>
      <Inputs
        id="name"
        autoCapitalize="sentences"
        placeholder={t('CONFIGURATION_DEVICE.ADD_AUTOMATION.NAME')}
        value={deviceInfo.automationName}
        setValue={(automationName) => refusesName?.(automationName) || setDeviceInfo({ automationName })}
      />
      <Inputs
        id="description"
        autoCapitalize="sentences"
        placeholder={`${t('CONFIGURATION_DEVICE.ADD_AUTOMATION.DESCRIPTION')}${isDescriptionOptional ? '' : ' (*)'}`}
        value={deviceInfo.automationDescription}
        setValue={(automationDescription) => setDeviceInfo({ automationDescription })}
      />
    </>
  );
};
