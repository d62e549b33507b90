/*
 * Edits a keypad code, or makes a new one when the route brings no `keypad`. The input lives in
 * two places: `useDraft` holds the description, code and actions, `useValidity` the validity, and
 * saving joins them, with the validity winning where both have a field. `useKeypad` checks the
 * code, saves and deletes, and gets `navigation.goBack` as the callback for when that is done.
 */
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { AccessForm, CheckedInput, FormSection } from '../shared/AccessForm';
import { ActionFields } from '../shared/ActionFields';
import { KEYPAD_CODE_LENGTH } from '../shared/codeRules';
import { codeRequestOf } from '../shared/requests';
import { useDraft } from '../shared/useDraft';
import { useIsProgramming } from '../shared/useIsProgramming';
import { useValidity } from '../validity/useValidity';
import { VykaAccessControlForm } from '../validity/VykaAccessControlForm';
import { useKeypad } from './useKeypad';

export const KeypadAddEdit = ({ navigation, route }: VykaStackProps<VykaStackScreen.KEYPAD_ADD_EDIT>) => {
  const { device, keypad, ruleInEditing } = route.params;
  const { t } = useTranslation();
  const isProgramming = useIsProgramming(device);
  // This is the hook's whole result, not a list; `ActionFields` also takes its `choice` from it.
  const keypads = useKeypad({ deviceId: device.id });
  const { validity, isWindowValid, hasValidityChanged, followsGrowth, formProps } = useValidity(keypad, ruleInEditing);
  // `codeRequestOf` accepts undefined too, and then gives the starting values of a new code.
  const { draft, edit, hasChanged } = useDraft(codeRequestOf(keypad));
  // Worked out from the draft on each render, so the field's mark and the Save button follow the
  // typing.
  const isCodeValid = keypads.checkCode(draft.Code);
  // Completeness alone does not enable Save: something must also have changed, and no programming
  // may be running. If only the validity of a stored code is edited, `hasChanged` is false but
  // `hasValidityChanged` is true, which is enough.
  const isComplete = !!draft.Description && isCodeValid && isWindowValid;

  return (
    <AccessForm
      title={t(keypad ? 'VYKA_KEYPAD.EDIT_TITLE' : 'VYKA_KEYPAD.ADD_TITLE')}
      onMore={keypad && !isProgramming ? () => keypads.openDeleteDrawer(keypad.ObjId, navigation.goBack) : undefined}
      canSave={!isProgramming && isComplete && (hasChanged || hasValidityChanged)}
      onSave={() => keypads.onSavePress({ ...draft, ...validity }, keypad, navigation.goBack)}
      followsGrowth={followsGrowth}
    >
      <FormSection title={t('VYKA_UNIT.CHARACTERISTICS')}>
        <Inputs
          id="keypadDescription"
          placeholder={t('VYKA_KEYPAD.PLACEHOLDER_DESCRIPTION')}
          autoCapitalize="sentences"
          value={draft.Description}
          setValue={(Description) => edit({ Description })}
        />
        <CheckedInput
          id="keypadCode"
          placeholder={t('VYKA_KEYPAD.PLACEHOLDER_KEYBOARDCODE')}
          supportingText={keypads.badCodeLabel()}
          maxLength={KEYPAD_CODE_LENGTH.max}
          isValid={isCodeValid}
          value={draft.Code}
          setValue={(Code) => edit({ Code })}
        />
      </FormSection>
      <ActionFields
        placeholder="VYKA_KEYPAD.PLACEHOLDER_ACTION"
        choice={keypads}
        actions={draft.Actions}
        onChange={(Actions) => edit({ Actions })}
      />
      <VykaAccessControlForm {...formProps} />
    </AccessForm>
  );
};
