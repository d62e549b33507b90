/*
 * Lets the user compose filters in a local draft, then either applies the draft or resets the
 * filters in the store. The draft starts from the filters in the store, and each control changes
 * it through `choose`. Nothing is dispatched until a footer button is pressed, and both buttons
 * also close the drawer. The values written here are the ones that `applyInstallationFilters`
 * later tests, so the two have to agree on their form.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { Connection } from '../../../domain/enumerations/connection';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { InstallationFilters } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonLink, ButtonText, CheckboxText, DrawerScroll, PADDING, Text, ToggleSwitch } from '../../../ui';
import { SelectableTextButton } from '../header/SelectableTextButton';
import { NO_FILTERS } from './installationFilters';

/**
 * The `id` marks the selected button and is what `applyInstallationFilters` compares; the label is
 * only translated and kept beside it as text.
 */
const CONNECTIONS = [
  { id: Connection.CONNECTED, label: 'INSTALLATIONS_FILTERS.CONNECTION_ITEM_ONE' },
  { id: Connection.LOCAL, label: 'INSTALLATIONS_FILTERS.CONNECTION_ITEM_TWO' },
] as const;

/**
 * Here the translated label is itself the filter's value. `applyInstallationFilters` looks it up
 * among the keys '0-10', '10-30' and '30+', so each translation has to give exactly one of these;
 * another text, such as '11', leaves no installation.
 */
const AUTOMATION_NUMBERS = [
  'INSTALLATIONS_FILTERS.AUTOMATION_ITEM_ONE',
  'INSTALLATIONS_FILTERS.AUTOMATION_ITEM_TWO',
  'INSTALLATIONS_FILTERS.AUTOMATION_ITEM_THREE',
] as const;

/**
 * Expects a label that is already translated; the buttons under it wrap when a row is full.
 */
const Choice = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.choice}>
    <Text type="TEXT_L8">{label}</Text>
    <View style={styles.chips}>{children}</View>
  </View>
);

interface InstallationsFiltersProps {
  /**
   * Called on applying as well as on cancelling, so it must do no more than close the drawer.
   */
  onAbortPress: () => void;
}

/** The drawer with the filters of the list of installations. They take effect only when the user applies them. */
export const InstallationsFilters = ({ onAbortPress }: InstallationsFiltersProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { isTechnician } = useRoleProvider();
  const applied = useAppSelector(installationsSelectors.getFilters);
  // The store is read into the draft on mounting only; a later change there does not reach an open
  // drawer. `NO_FILTERS` stands in when no filters are stored, so that the controls start with
  // defined values.
  const [chosen, setChosen] = useState(applied ?? NO_FILTERS);

  // A key passed as undefined still overwrites the old one, which is how a connection is
  // deselected. The merge starts from the draft of the current render, so two calls within one
  // render would keep only the second change.
  const choose = (change: InstallationFilters) => setChosen({ ...chosen, ...change });

  // Sends the whole draft, unset filters included. With only the support switch on,
  // `automationNumber` goes along as '' and `isAssociated` as false, and
  // `applyInstallationFilters` adds no test for such values.
  const apply = () => {
    onAbortPress();
    dispatch(installationsActions.setInstallationsFilters(chosen));
  };

  // More than a dismissal: it dispatches a reset of the filters, while the draft is dropped
  // without being sent.
  const cancel = () => {
    dispatch(installationsActions.resetInstallationsFilters());
    onAbortPress();
  };

  // Buttons of one group write the same key, so choosing the local connection replaces the
  // connected one instead of adding to it. The footer sits outside `DrawerScroll` and therefore
  // stays in place while the sections scroll.
  return (
    <View style={styles.drawer}>
      <DrawerScroll>
        <View style={styles.sections}>
          <Text type="TEXT_H4" role="heading">
            {t('INSTALLATIONS_FILTERS.TITLE')}
          </Text>
          <View style={styles.line}>
            <Text type="TEXT_L8" customStyle={styles.label}>
              {t('INSTALLATIONS_FILTERS.SUPPORT')}
            </Text>
            <ToggleSwitch
              aria-label={t('INSTALLATIONS_FILTERS.SUPPORT')}
              value={chosen.supportRequest}
              onValueChange={(supportRequest) => choose({ supportRequest })}
            />
          </View>
          <Choice label={t('INSTALLATIONS_FILTERS.CONNECTION')}>
            {CONNECTIONS.map(({ id, label }) => (
              <SelectableTextButton
                key={id}
                text={t(label)}
                isSelected={chosen.connectionType?.id === id}
                onPress={() => choose({ connectionType: { id, text: t(label) } })}
                onCloseFilter={() => choose({ connectionType: undefined })}
              />
            ))}
          </Choice>
          <Choice label={t('INSTALLATIONS_FILTERS.AUTOMATION')}>
            {AUTOMATION_NUMBERS.map((label) => (
              <SelectableTextButton
                key={label}
                text={t(label)}
                isSelected={chosen.automationNumber === t(label)}
                onPress={() => choose({ automationNumber: t(label) })}
                onCloseFilter={() => choose({ automationNumber: '' })}
              />
            ))}
          </Choice>
          {isTechnician && (
            <View>
              <Text type="TEXT_L8">{t('INSTALLATIONS_FILTERS.CLIENT_STATE')}</Text>
              <CheckboxText
                text={t('INSTALLATIONS_FILTERS.CHECKBOX_ONE')}
                selected={chosen.isAdministrator}
                onPress={() => choose({ isAdministrator: !chosen.isAdministrator })}
              />
              <CheckboxText
                text={t('INSTALLATIONS_FILTERS.CHECKBOX_TWO')}
                selected={chosen.isAssociated}
                onPress={() => choose({ isAssociated: !chosen.isAssociated })}
              />
            </View>
          )}
        </View>
      </DrawerScroll>
      <View style={styles.footer}>
        <ButtonText onPress={apply} style={styles.apply}>
          {t('INSTALLATIONS_FILTERS.BUTTON')}
        </ButtonText>
        <ButtonLink customColor="black" text={t('INSTALLATIONS_FILTERS.LINK')} onPress={cancel} />
      </View>
    </View>
  );
};

/**
 * `flexShrink` lets the drawer give way when its content is taller than the space it has, which
 * leaves the sections to scroll.
 */
const styles = StyleSheet.create({
  drawer: { flexShrink: 1 },
  sections: { gap: 20, paddingHorizontal: PADDING.DEFAULT, paddingBottom: PADDING.DEFAULT },
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: PADDING.DEFAULT },
  label: { flex: 1 },
  choice: { gap: PADDING.SMALL },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: PADDING.SMALL },
  footer: { alignItems: 'center', gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
  apply: { alignSelf: 'stretch' },
});
