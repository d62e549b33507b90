/*
 * Draws the form for one unit: its name, description, keyboard code and a field that sums up the
 * call list. State and the rules for saving come from `useUnitAddEdit`, and each input hands its
 * new text back as a partial draft through `edit`. The call list is not changed here: its field
 * opens another screen that edits the list in the store, and the icon is red while that list
 * differs from the opened unit's.
 */
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { AccessForm, CheckedInput, FormSection } from '../shared/AccessForm';
import { PickerField } from '../shared/PickerField';
import { ContactCount } from './ContactCount';
import { useUnitAddEdit } from './useUnitAddEdit';

export const UnitAddEdit = (props: VykaStackProps<VykaStackScreen.UNIT_ADD_EDIT>) => {
  // `unit` is undefined when a new unit is added. Here it only chooses the title.
  const { device, unit } = props.route.params;
  const { t } = useTranslation();
  // `contacts` has one item for each call list entry whose contact is found. With three entries
  // and one unknown contact, the count is 2 and the text joins two names.
  const { draft, edit, contacts, ...form } = useUnitAddEdit(props);

  return (
    <AccessForm
      title={t(unit ? 'VYKA_UNIT.EDIT_TITLE' : 'VYKA_UNIT.ADD_TITLE')}
      onBack={form.leave}
      onMore={form.openMenu}
      canSave={form.canSave}
      onSave={form.save}
    >
      <FormSection title={t('VYKA_UNIT.CHARACTERISTICS')}>
        <Inputs
          id="name"
          placeholder={t('VYKA_UNIT.PLACEHOLDER_NAME')}
          autoCapitalize="words"
          value={draft.Name}
          setValue={(Name) => edit({ Name })}
        />
        <Inputs
          id="description"
          placeholder={t('VYKA_UNIT.PLACEHOLDER_DESCRIPTION')}
          autoCapitalize="sentences"
          value={draft.Description}
          setValue={(Description) => edit({ Description })}
        />
        <CheckedInput
          id="keyboardCode"
          type={InputTypes.PHONE_NUMBER}
          placeholder={t('VYKA_UNIT.PLACEHOLDER_KEYBOARDCODE')}
          supportingText={t('VYKA_UNIT.MESSAGE_KEYBOARDCODE')}
          isValid={form.isCodeValid}
          value={draft.KeyboardCode}
          setValue={(KeyboardCode) => edit({ KeyboardCode })}
        />
      </FormSection>
      <FormSection title={t('GLOBAL.CONTACTS')} beside={<ContactCount count={contacts.length} />}>
        <PickerField
          icon="address-book"
          iconColor={form.haveContactsChanged ? 'red' : 'black'}
          text={contacts.length ? contacts.map(({ Name }) => Name).join(', ') : t('GLOBAL.NO_CONTACTS')}
          onPress={() => props.navigation.navigate(VykaStackScreen.CONTACTS_OF_UNIT_LIST, { device })}
        />
      </FormSection>
    </AccessForm>
  );
};
