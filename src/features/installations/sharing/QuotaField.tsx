/*
 * Shows a quota in a select field that holds no choice itself: a press calls the parent, which
 * opens the drawer and passes the new number back.
 */
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes } from '../../../ui';

export const QuotaField = ({ quota, onPress }: { quota: number; onPress: () => void }) => {
  const { t } = useTranslation();

  return (
    <Inputs
      id="licences"
      type={InputTypes.SELECT}
      placeholder={t('MANAGE_LICENSES.PLACEHOLDER')}
      value={String(quota)}
      onPress={onPress}
    />
  );
};
