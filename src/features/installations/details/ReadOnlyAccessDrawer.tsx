/*
 * Offers the ways to open an automation, as a drawer whose buttons only report back through
 * callbacks. A local installation gets a connect button with a read-only card below it; any other
 * gets a single read-only button, which changes its text when it is disabled. The link to delete
 * or modify ends both variants. The drawer keeps no state, so the caller decides what a press does
 * and when the drawer goes away.
 */
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonLink, ButtonText, DrawerScroll, Icon, ItemCard, PADDING, Text } from '../../../ui';

/**
 * The inherited scroll view props reach DrawerScroll after the drawer's own contentContainerStyle,
 * so a caller that sets that prop replaces the horizontal padding instead of adding to it.
 */
interface ReadOnlyAccessDrawerProps extends ScrollViewProps {
  /**
   * Chooses the title as well as the buttons.
   */
  isLocalInstallation: boolean;
  /** The store has no features of the automation, so there is nothing to show read-only. */
  disabled?: boolean;
  /**
   * Serves both variants: the card of a local installation and the button of a remote one.
   */
  onAccessReadOnly: () => void;
  /** Connects to the device; only for a local installation. */
  onContinue?: () => void;
  /**
   * Belongs to the link at the bottom, which is there whatever the kind of installation.
   */
  onDeleteModifyPressed?: () => void;
}

/** Asks how to open an automation that is offline or belongs to a local installation. */
export const ReadOnlyAccessDrawer = ({
  isLocalInstallation,
  disabled = false,
  onAccessReadOnly,
  onContinue,
  onDeleteModifyPressed,
  ...others
}: ReadOnlyAccessDrawerProps) => {
  const { t } = useTranslation();

  return (
    <DrawerScroll contentContainerStyle={styles.body} {...others}>
      <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
        {t(
          isLocalInstallation
            ? 'AUTOMATION_READ_ONLY_DRAWER.TITLE_LOCAL_INSTALLATION'
            : 'AUTOMATION_READ_ONLY_DRAWER.TITLE_REMOTE_INSTALLATION',
        )}
      </Text>
      {isLocalInstallation ? (
        <>
          <ButtonText leftIcon="qiro-key" onPress={onContinue}>
            {t('AUTOMATION_READ_ONLY_DRAWER.CONNECT')}
          </ButtonText>
          <ItemCard onPress={onAccessReadOnly} style={styles.readOnly}>
            <View style={styles.centred}>
              <Icon name="see-password" color="black" />
              <Text type="TEXT_L4" customStyle={styles.label}>
                {t('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY')}
              </Text>
            </View>
          </ItemCard>
        </>
      ) : (
        <ButtonText leftIcon="see-password" disabled={disabled} onPress={onAccessReadOnly}>
          {t(
            disabled ? 'AUTOMATION_READ_ONLY_DRAWER.READ_ONLY_NOT_AVAILABLE' : 'AUTOMATION_READ_ONLY_DRAWER.READ_ONLY',
          )}
        </ButtonText>
      )}
      <ButtonLink darkTheme text={t('GLOBAL.DELETE_MODIFY')} onPress={onDeleteModifyPressed} style={styles.link} />
    </DrawerScroll>
  );
};

const styles = StyleSheet.create({
  body: { paddingHorizontal: PADDING.DEFAULT },
  title: { marginBottom: 24, textAlign: 'center' },
  readOnly: { marginTop: PADDING.DEFAULT },
  centred: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  label: { flexShrink: 1, textAlign: 'center' },
  link: { alignSelf: 'center', marginTop: 24 },
});
