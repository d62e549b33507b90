/*
 * Shows the form that adds a contact or edits an existing one. The entered fields live in a draft
 * and the access validity in a state of its own; saving merges the two and hands them over
 * together with the original contact. While the device is being programmed, neither saving nor
 * deleting is offered.
 */
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { AccessForm, CheckedInput, FormSection } from '../shared/AccessForm';
import { ActionFields } from '../shared/ActionFields';
import { contactRequestOf } from '../shared/requests';
import { useDraft } from '../shared/useDraft';
import { useIsProgramming } from '../shared/useIsProgramming';
import { useValidity } from '../validity/useValidity';
import { VykaAccessControlForm } from '../validity/VykaAccessControlForm';
import { useContact } from './useContact';

export const ContactAddEdit = ({ navigation, route }: VykaStackProps<VykaStackScreen.CONTACT_ADD_EDIT>) => {
  // Without a `contact` the form adds a new one: the title changes and there is no delete action.
  const { device, contact, ruleInEditing } = route.params;
  const { t } = useTranslation();
  const isProgramming = useIsProgramming(device);
  const contacts = useContact({ deviceId: device.id });
  // Validity is tracked apart from the draft, so each reports its own changes, and a change to
  // either one is enough to save.
  const { validity, isWindowValid, hasValidityChanged, followsGrowth, formProps } = useValidity(contact, ruleInEditing);
  // The form has no field for the description: the stored one is sent back unchanged.
  const { draft, edit, hasChanged } = useDraft(contactRequestOf(contact));
  // Checked again on each render, for both the field's error display and `canSave`.
  const isPhoneValid = contacts.checkCode(draft.Phone);

  // With a name, a valid phone and a valid window, `canSave` still stays false until something has
  // changed. In `onSave`, validity is spread last and wins over draft fields of the same name.
  return (
    <AccessForm
      title={t(contact ? 'VYKA_CONTACT.EDIT_TITLE' : 'VYKA_CONTACT.ADD_TITLE')}
      onMore={contact && !isProgramming ? () => contacts.openDeleteDrawer(contact.ObjId, navigation.goBack) : undefined}
      canSave={!isProgramming && !!draft.Name && isPhoneValid && isWindowValid && (hasChanged || hasValidityChanged)}
      onSave={() => contacts.onSavePress({ ...draft, ...validity }, contact, navigation.goBack)}
      followsGrowth={followsGrowth}
    >
      <FormSection title={t('VYKA_CONTACT.DATA')}>
        <Inputs
          id="name"
          placeholder={t('VYKA_CONTACT.PLACEHOLDER_NAME')}
          autoCapitalize="words"
          value={draft.Name}
          setValue={(Name) => edit({ Name })}
        />
        <CheckedInput
          id="phone"
          type={InputTypes.PHONE_NUMBER}
          placeholder={t('VYKA_CONTACT.PLACEHOLDER_PHONE')}
          supportingText={t('VYKA_CONTACT.MESSAGE_PHONE')}
          isValid={isPhoneValid}
          value={draft.Phone}
          setValue={(Phone) => edit({ Phone })}
        />
      </FormSection>
      <ActionFields
        placeholder="VYKA_CONTACT.PLACEHOLDER_ACTION"
        choice={contacts}
        actions={draft.Actions}
        onChange={(Actions) => edit({ Actions })}
      />
      <VykaAccessControlForm {...formProps} />
    </AccessForm>
  );
};
