/*
 * Lays out the screen in which an entry is added or edited: a header with a back button, the form
 * in the middle and a save button that sticks to the bottom. Neither component keeps values of its
 * own. The caller owns them, decides through `canSave` whether the button works and does the
 * saving in `onSave`, so the fields reach the form as children, grouped by sections.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
  ToggleSwitch,
} from '../../../ui';

interface EntryEditorProps {
  title: string;
  /**
   * False disables only the save button. The form stays usable, so that the user can correct the
   * values.
   */
  canSave: boolean;
  onSave: () => void;
  children: ReactNode;
}

export const EntryEditor = ({ title, canSave, onSave, children }: EntryEditorProps) => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();

  return (
    <ScreenContainer
      header={<SimpleHeader title={title} onBackPress={goBack} />}
      stickyFooter={
        <ButtonText disabled={!canSave} onPress={onSave} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
          {t('GLOBAL.SAVE')}
        </ButtonText>
      }
    >
      <View style={styles.form}>{children}</View>
    </ScreenContainer>
  );
};

interface EditorSectionProps {
  title: string;
  /** The switch "All day" beside the title */
  allDay?: { value: boolean; onValueChange: (isAllDay: boolean) => void };
  children: ReactNode;
}

/**
 * `allDay` is spread into the switch, so its keys have to match the switch's props. Without it the
 * heading shows the title alone.
 */
export const EditorSection = ({ title, allDay, children }: EditorSectionProps) => {
  const { t } = useTranslation();

  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Text type="TEXT_H6" role="heading" customStyle={styles.title}>
          {title}
        </Text>
        {allDay && (
          <>
            <Text>{t('TIMER.ALL_DAY')}</Text>
            <ToggleSwitch aria-label={t('TIMER.ALL_DAY')} {...allDay} />
          </>
        )}
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  form: { gap: 24, padding: PADDING.DEFAULT },
  section: { gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  title: { flex: 1 },
});
