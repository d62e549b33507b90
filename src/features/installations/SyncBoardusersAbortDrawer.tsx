/*
 * Asks the user to confirm aborting a task, with one button for the abort and a link for
 * assistance. It holds no state and dispatches nothing: both presses are passed to the caller,
 * which also has to close the drawer. The task's type only changes the icon and the title.
 */
import { StyleSheet, type ViewProps } from 'react-native';
import { TaskType } from '../../domain/enumerations/tasks';
import { useTranslation } from '../../i18n/i18n';
import { ButtonLink, ButtonText, COLORS, DrawerScroll, Icon, PADDING, Text } from '../../ui';

interface SyncBoardusersAbortDrawerProps extends ViewProps {
  onButtonTextPress?: () => void;
  /**
   * Blocks the abort button only; the assistance link stays usable.
   */
  onButtonTextPressDisabled?: boolean;
  onButtonLinkPress?: () => void;
  /**
   * Treated as a synchronisation when omitted.
   */
  taskType?: TaskType;
}

export const SyncBoardusersAbortDrawer = ({
  onButtonTextPress,
  onButtonTextPressDisabled = false,
  onButtonLinkPress,
  taskType = TaskType.SYNC_BOARDUSERS,
  ...others
}: SyncBoardusersAbortDrawerProps) => {
  const { t } = useTranslation();
  // Adding board users gets its own wording and a download icon; any other type falls back to the
  // synchronisation's.
  const isImport = taskType === TaskType.ADD_BOARDUSERS;

  return (
    <DrawerScroll contentContainerStyle={styles.body} {...others}>
      <Icon
        name={isImport ? 'download' : 'wifi-protected-setup'}
        size="statusBig"
        color="white"
        backgroundColor={COLORS.YELLOW_STRONG}
        style={styles.centred}
      />
      <Text type="TEXT_H4" role="heading" customStyle={[styles.text, styles.title]}>
        {t(isImport ? 'SYNC_TASK.ABORT_DRAWER.TITLE_ADD_BU_TASK' : 'SYNC_TASK.ABORT_DRAWER.TITLE')}
      </Text>
      <Text customStyle={[styles.text, styles.description]}>{t('SYNC_TASK.ABORT_DRAWER.DESCRIPTION')}</Text>
      <ButtonText
        leftIcon="close"
        disabled={onButtonTextPressDisabled}
        onPress={onButtonTextPress}
        style={styles.button}
      >
        {t('SYNC_TASK.ABORT_DRAWER.BUTTON_ABORT')}
      </ButtonText>
      <ButtonLink
        darkTheme
        text={t('SYNC_TASK.ABORT_DRAWER.BUTTON_ASSISTANCE')}
        onPress={onButtonLinkPress}
        style={[styles.centred, styles.link]}
      />
    </DrawerScroll>
  );
};

/**
 * Icon and link are centred as boxes with `alignSelf`, whereas the texts centre their lines, which
 * also works when they wrap.
 */
const styles = StyleSheet.create({
  body: { paddingTop: 16, paddingHorizontal: PADDING.DEFAULT },
  centred: { alignSelf: 'center' },
  text: { textAlign: 'center' },
  title: { marginTop: 20 },
  description: { marginTop: 8 },
  button: { marginTop: 20 },
  link: { marginTop: 16 },
});
