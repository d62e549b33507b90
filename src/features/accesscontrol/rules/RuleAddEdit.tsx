/*
 * Renders the form that adds or edits a rule, and leaves state and decisions to `useRuleAddEdit`.
 * The name goes straight to `edit`, while a picker hands its confirmed list and the touched ids to
 * `choose`, which needs both. The lists in `draft` are already merged with the store by the hook,
 * so the names shown can change while the form is open, even without a new confirmation.
 */
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { ItemPicker, type ItemPickerProps } from '../selection/ItemPicker';
import { ItemType, type Selection } from '../selection/selection';
import { AccessForm, FormSection } from '../shared/AccessForm';
import { useRuleAddEdit } from './useRuleAddEdit';

/**
 * The spread comes last, so a caller can replace the test id and the search threshold. With the 5
 * set here, the search field appears from 6 rows on; an explicit undefined would bring back the 3
 * of `ItemPicker`. The title serves twice, as the heading of the section and, through the spread,
 * as the title of the selection screen.
 */
const PickerSection = <Chosen extends Selection>(picker: ItemPickerProps<Chosen> & { title: string }) => (
  <FormSection title={picker.title}>
    <ItemPicker testID={`picker-${picker.initialValues.type}`} minItemsToEnableSearch={5} {...picker} />
  </FormSection>
);

/** The form of a rule: its time slices, and the contacts, keypad codes and tags that it applies to. */
export const RuleAddEdit = (props: VykaStackProps<VykaStackScreen.RULE_ADD_EDIT>) => {
  const { device, rule } = props.route.params;
  const { t } = useTranslation();
  // `form.openMenu` is undefined for a new rule and while the device is programming, so `onMore`
  // then has nothing to run.
  const { draft, edit, ...form } = useRuleAddEdit(props);

  // Only the time slices have `minItems`, in line with `canSave`, which asks for at least one of
  // them; the other lists may be empty. Hiding the keypad or tag section changes just the display:
  // its list stays in the draft and is still handed over on saving.
  return (
    <AccessForm
      title={t(rule ? 'VYKA_RULES.EDIT_TITLE' : 'VYKA_RULES.ADD_TITLE')}
      onMore={form.openMenu}
      canSave={form.canSave}
      onSave={form.save}
    >
      <FormSection title={t('VYKA_RULES.EDIT_NAME_RULE')}>
        <Inputs
          id="name"
          placeholder={t('VYKA_TIMESLICE_AND_SPECIAL_PERIODS.PLACEHOLDER_NAME')}
          autoCapitalize="sentences"
          value={draft.Name}
          setValue={(Name) => edit({ Name })}
        />
      </FormSection>
      <PickerSection
        deviceId={device.id}
        title={t('VYKA_RULES.TIMESLICES_AND_SPECIALPERIODS')}
        icon="timer"
        emptyString={t('VYKA_RULES.NO_TIMESLICE')}
        minItems={1}
        initialValues={{ type: ItemType.TIMESLICE, list: draft.Timeslices }}
        onButtonPress={({ list }, touchedIds) => form.choose({ Timeslices: list }, touchedIds)}
        addNewItemButtonText={t('VYKA_TIMESLICE_AND_SPECIAL_PERIODS.ADD_TITLE')}
        onAddNewItemButtonPress={form.addTimeslice}
      />
      <PickerSection
        deviceId={device.id}
        title={t('VYKA_RULES.CONTACTS')}
        icon="profile"
        emptyString={t('GLOBAL.NO_CONTACTS')}
        initialValues={{ type: ItemType.CONTACT, list: draft.Contacts }}
        onButtonPress={({ list }, touchedIds) => form.choose({ Contacts: list }, touchedIds)}
        addNewItemButtonText={t('VYKA_CONTACT.ADD_TITLE')}
        onAddNewItemButtonPress={form.addContact}
      />
      {form.hasKeyboard && (
        <PickerSection
          deviceId={device.id}
          title={t('VYKA_RULES.KEYPADS')}
          icon="keyboard"
          emptyString={t('VYKA_RULES.NO_KEYPADS')}
          initialValues={{ type: ItemType.KEYPAD, list: draft.Keypads }}
          onButtonPress={({ list }, touchedIds) => form.choose({ Keypads: list }, touchedIds)}
          addNewItemButtonText={t('VYKA_KEYPAD.ADD_TITLE')}
          onAddNewItemButtonPress={form.addKeypad}
        />
      )}
      {form.hasTagReader && (
        <PickerSection
          deviceId={device.id}
          title={t('VYKA_RULES.TAGS')}
          icon="card"
          emptyString={t('VYKA_RULES.NO_TAGS')}
          initialValues={{ type: ItemType.TAG, list: draft.Tags }}
          onButtonPress={({ list }, touchedIds) => form.choose({ Tags: list }, touchedIds)}
          addNewItemButtonText={t('VYKA_TAG.ADD_TITLE')}
          onAddNewItemButtonPress={form.addTag}
        />
      )}
    </AccessForm>
  );
};
