/*
 * Edits a description, a code, actions and a validity, and then takes one of two ways. With a
 * reading screen, the form becomes a template that travels in the route parameters, and nothing is
 * saved here. Without one, the record goes to `onSavePress`, which adds a new tag or edits the
 * given one, and the screen closes after a successful save.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, ProgressHeader } from '../../../ui';
import { VykAcquireType } from '../data/vyka.constants';
import type { VykaStackProps } from '../routes';
import { AccessForm, CheckedInput, FormSection } from '../shared/AccessForm';
import { ActionFields } from '../shared/ActionFields';
import { codeRequestOf } from '../shared/requests';
import { useDraft } from '../shared/useDraft';
import { useIsProgramming } from '../shared/useIsProgramming';
import { useValidity } from '../validity/useValidity';
import { VykaAccessControlForm } from '../validity/VykaAccessControlForm';
import { useTag } from './useTag';
import { FORM_STEP, TOTAL_STEPS } from './wizard';

/**
 * `undefined` for MANUAL is what makes the form show the code field and save directly instead of
 * opening a reading screen.
 */
const READING_SCREENS = {
  [VykAcquireType.LOCAL]: VykaStackScreen.TAG_ADD_LOCAL,
  [VykAcquireType.QRCODE]: VykaStackScreen.TAG_ADD_QRCODE,
  [VykAcquireType.MANUAL]: undefined,
} as const;

/** The form of one tag, or of the template for the tags that are about to be read. */
export const TagAddEdit = ({ navigation, route }: VykaStackProps<VykaStackScreen.TAG_ADD_EDIT>) => {
  // The tag list passes either `tag`, to edit a saved one, or `acquireType`, to add new ones.
  const { device, tag, acquireType, impersonificationUser, ruleInEditing } = route.params;
  const { t } = useTranslation();
  const isProgramming = useIsProgramming(device);
  const tags = useTag({ deviceId: device.id });
  const { validity, isWindowValid, hasValidityChanged, followsGrowth, formProps } = useValidity(tag, ruleInEditing);
  const { draft, edit, hasChanged } = useDraft(codeRequestOf(tag));

  // `tags` is a new object at each render, while `setTags` is memoized. Depending on the whole
  // object would run the focus effect again after each render.
  const { setTags } = tags;
  // Runs at each focus, so going back from a reading screen to this form discards the tags read so
  // far. The next reading starts from an empty list and the current template.
  useFocusEffect(useCallback(() => setTags([]), [setTags]));

  const readingScreen = acquireType && READING_SCREENS[acquireType];
  // Checked at each render, but it only counts without a reading screen, since the codes come from
  // the reader or the camera otherwise.
  const isCodeValid = tags.checkCode(draft.Code);
  // Check the window before a reading too: all tags would get it, and an invalid one never allows access.
  const isComplete = !!draft.Description && (!!readingScreen || isCodeValid) && isWindowValid;
  const savingLabel = tag ? 'GLOBAL.SAVE' : 'VYKA_TAG.RECAP_BUTTON';

  const submit = () => {
    // `validity` is spread last, so its fields replace those of the same name in the draft.
    const record = { ...draft, ...validity };
    if (!readingScreen) return tags.onSavePress(record, tag, navigation.goBack);
    // `??` keeps a rule that the record already has and falls back to the rule in editing only for
    // null or undefined.
    const template = { ...record, RuleId: record.RuleId ?? ruleInEditing?.Id };
    navigation.navigate(readingScreen, { device, tag: template, impersonificationUser, ruleInEditing });
  };

  // Saving also needs a change to the draft or the validity, so opening a saved tag leaves the
  // button disabled. While the device is programming, both saving and the delete menu are
  // withheld.
  return (
    <AccessForm
      title={t('VYKA_TAG.EDIT_TITLE')}
      header={
        readingScreen && (
          <ProgressHeader
            step={FORM_STEP}
            totalStep={TOTAL_STEPS}
            onPressBack={navigation.goBack}
            onPressAbort={() => tags.onAbortPress(navigation.goBack)}
          />
        )
      }
      onMore={tag && !isProgramming ? () => tags.openDeleteDrawer(tag.ObjId, navigation.goBack) : undefined}
      buttonText={t(readingScreen ? 'GLOBAL.CONTINUE' : savingLabel)}
      canSave={!isProgramming && isComplete && (hasChanged || hasValidityChanged)}
      onSave={submit}
      followsGrowth={followsGrowth}
    >
      <FormSection title={t('VYKA_UNIT.CHARACTERISTICS')}>
        <Inputs
          id="description"
          placeholder={t('VYKA_TAG.PLACEHOLDER_DESCRIPTION')}
          autoCapitalize="sentences"
          value={draft.Description}
          setValue={(Description) => edit({ Description })}
        />
        {!readingScreen && (
          <CheckedInput
            id="code"
            placeholder={t('VYKA_TAG.PLACEHOLDER_CODE')}
            supportingText={tags.badCodeLabel()}
            autoCapitalize="characters"
            isValid={isCodeValid}
            value={draft.Code}
            setValue={(Code) => edit({ Code })}
          />
        )}
      </FormSection>
      <ActionFields
        placeholder="VYKA_TAG.PLACEHOLDER_ACTION"
        choice={tags}
        actions={draft.Actions}
        onChange={(Actions) => edit({ Actions })}
      />
      <VykaAccessControlForm {...formProps} />
    </AccessForm>
  );
};
