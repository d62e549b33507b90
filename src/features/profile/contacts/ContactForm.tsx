/*
 * Shows the inputs for a contact's e-mail, name and phone number without keeping any state. Each
 * accepted change goes to the parent as a complete new contactInfo, and the inputs show it once
 * the parent passes it back. Names and phone numbers are checked or converted on the way, while
 * the e-mail is passed on as typed and judged by the parent.
 */
import { StyleSheet, View } from 'react-native';
import { phoneSignsOf } from '../../../domain/validation';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes, PADDING, Text } from '../../../ui';
import { type ContactInfo, isRefusedName } from './contactRules';

interface ContactFormProps {
  title: string;
  contactInfo: ContactInfo;
  /**
   * Receives the whole contact and not just the changed field, so the parent can store it as it
   * is.
   */
  onChange: (contactInfo: ContactInfo) => void;
  /**
   * A text that is already translated. Its presence alone marks the e-mail input as wrong.
   */
  emailError?: string;
  isEmailLocked?: boolean;
}

export const ContactForm = ({ title, contactInfo, onChange, emailError, isEmailLocked }: ContactFormProps) => {
  const { t } = useTranslation();
  // Starts from the contactInfo of the current render. Fields that change together need a single
  // call, because a second call would start from the same object and drop the first change.
  const change = (changes: Partial<ContactInfo>) => onChange({ ...contactInfo, ...changes });

  // A refused name ends at the left side of the "or", so change is not called and the earlier text
  // stays. The phone number is never refused as a whole, but reduced to what phoneSignsOf returns.
  return (
    <View style={styles.form}>
      <Text type="TEXT_H4" role="heading">
        {title}
      </Text>
      <Inputs
        id="email"
        placeholder={t('CREATE_NEW_ASSOCIATE_CLIENT.EMAIL_PLACEHOLDER')}
        autoComplete="email"
        value={contactInfo.email}
        setValue={(email) => change({ email })}
        disabled={isEmailLocked}
        isError={!!emailError}
        showSupportingText={!!emailError}
        supportingText={emailError}
      />
      <Inputs
        id="name"
        placeholder={`*${t('SIGNUP.ANAGRAPHIC_DATA.NAME_PLACEHOLDER')}`}
        autoCapitalize="words"
        value={contactInfo.firstName}
        setValue={(firstName) => isRefusedName(firstName) || change({ firstName })}
      />
      <Inputs
        id="surname"
        placeholder={`*${t('SIGNUP.ANAGRAPHIC_DATA.SURNAME_PLACEHOLDER')}`}
        autoCapitalize="words"
        value={contactInfo.lastName}
        setValue={(lastName) => isRefusedName(lastName) || change({ lastName })}
      />
      <Inputs
        id="number"
        type={InputTypes.PHONE_NUMBER}
        placeholder={t('SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_TELEPHONE')}
        value={contactInfo.cellphone}
        setValue={(typed) => change({ cellphone: phoneSignsOf(typed) })}
      />
    </View>
  );
};

const styles = StyleSheet.create({ form: { gap: 20, padding: PADDING.DEFAULT } });
