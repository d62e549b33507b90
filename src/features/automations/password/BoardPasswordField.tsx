import { useTranslation } from '../../../i18n/i18n';
import { Inputs, type InputsProps, InputTypes } from '../../../ui';
import { isValidPassword } from './boardPassword';

interface BoardPasswordFieldProps extends InputsProps {
  value: string;
  /** The number of digits of the board's password */
  size: number;
}

/** A masked field that shows whether the typed text is a valid board password. */
export const BoardPasswordField = ({ size, ...field }: BoardPasswordFieldProps) => {
  const { t } = useTranslation();
  const isValid = isValidPassword(field.value, size);
  const icon = isValid ? 'success-icon' : 'close';

  return (
    <Inputs
      type={InputTypes.PASSWORD}
      placeholder={t('LOGIN.PLACEHOLDER_PASSWORD')}
      showPasswordConditions={false}
      showSupportingText
      supportingText={t('MANAGE_PASSWORD_AUTOMATION.SUPPORT_TEXT', { size })}
      supportTextIcon={field.value ? icon : undefined}
      isError={field.value !== '' && !isValid}
      {...field}
    />
  );
};
