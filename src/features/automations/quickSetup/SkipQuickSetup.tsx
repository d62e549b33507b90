/*
 * Offers to skip the setup, with a link to assistance as the alternative. Both choices close the
 * drawer: skipping runs its action first and then closes, while the link closes first and then
 * opens assistance.
 */
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer } from '../../../ui';

interface SkipQuickSetupProps {
  onButtonPress: () => void;
  onClosePress: () => void;
  onAssistancePress: () => void;
}

/** Asks whether to skip the first setup of an automation. */
export const SkipQuickSetup = ({ onButtonPress, onClosePress, onAssistancePress }: SkipQuickSetupProps) => {
  const { t } = useTranslation();

  return (
    <GenericDrawer
      buttonText={t('GLOBAL.SKIP')}
      onButtonPress={() => {
        onButtonPress();
        onClosePress();
      }}
      linkText={t('CONFIGURATION_DEVICE.QUICK_SETUP.SKIP_SETUP_DRAWER_ASSISTANCE')}
      onLinkPress={() => {
        onClosePress();
        onAssistancePress();
      }}
    />
  );
};
