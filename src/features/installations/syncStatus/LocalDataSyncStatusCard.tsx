/*
 * Card for one piece of data kept on the phone, with an icon, a title, a coloured state line, and
 * a retry button and a date line where they apply. Two tables drive it: the item's type selects
 * the icon and the fallback title, its status selects the colour and the label. The card holds no
 * state and does not decide whether a retry is possible; the caller does, through `enableButton`.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { LocalDataSyncState, LocalDataSyncType } from '../../../domain/enumerations/localData';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import type { LocalDataSyncStatusItem } from '../../../operations/sync/statusList';
import { ButtonText, CircleIcon, COLORS, type Color, MARGIN, PADDING, Text } from '../../../ui';
import { StateLine } from '../StateLine';

/**
 * A full Record, so a new member of LocalDataSyncType fails type checking until it has an entry
 * here. The card relies on this when it destructures the entry without a check.
 */
const KINDS: Record<LocalDataSyncType, { icon: string; title: TranslationKey }> = {
  [LocalDataSyncType.ADDRESSBOOK]: { icon: 'address-book', title: 'USER_PROFILE_HOME.ADDRESS_BOOK' },
  [LocalDataSyncType.INSTALLATION]: { icon: 'cancello', title: 'HEADERS.INSTALLATION_DETAIL_SUBTITLE_LOCAL' },
  [LocalDataSyncType.TEMPLATE]: { icon: 'cloud-template', title: 'USER_PROFILE_HOME.TEMPLATES' },
  [LocalDataSyncType.BOARDUSERS_LIST]: { icon: 'radiocomando', title: 'IMPORT_EXPORT_BU_LIST.BU_LISTS' },
  [LocalDataSyncType.DATATOMIGRATE]: { icon: 'cloud-template', title: 'LOCAL_DATA_SYNC.DATA_TO_MIGRATE' },
};

/**
 * Partial, so a state may be left out and then has no state line. GETVERSION_ERROR looks the same
 * as ERROR to the user, although `useLocalDataSyncStatus` retries the two differently.
 */
const STATES: Partial<Record<LocalDataSyncState, { color: Color; label: TranslationKey }>> = {
  [LocalDataSyncState.ERROR]: { color: COLORS.RED_DARK, label: 'LOCAL_DATA_SYNC.STATES.ERROR' },
  [LocalDataSyncState.GETVERSION_ERROR]: { color: COLORS.RED_DARK, label: 'LOCAL_DATA_SYNC.STATES.ERROR' },
  [LocalDataSyncState.OUTDATED]: { color: COLORS.RED_DARK, label: 'LOCAL_DATA_SYNC.STATES.OUTDATED' },
  [LocalDataSyncState.OK]: { color: COLORS.GREEN_NORMAL, label: 'LOCAL_DATA_SYNC.STATES.OK' },
  [LocalDataSyncState.RUNNING]: { color: COLORS.YELLOW_LIGHT, label: 'LOCAL_DATA_SYNC.STATES.RUNNING' },
  [LocalDataSyncState.PENDING]: { color: COLORS.YELLOW_LIGHT, label: 'LOCAL_DATA_SYNC.STATES.PENDING' },
  [LocalDataSyncState.TODELETE]: { color: COLORS.YELLOW_LIGHT, label: 'LOCAL_DATA_SYNC.STATES.TODELETE' },
};

interface LocalDataSyncStatusCardProps extends ViewProps {
  /** With `lastUpdatedAt` formatted as the text to show */
  localDataSync: LocalDataSyncStatusItem;
  /**
   * False removes the button from the card rather than greying it out.
   */
  enableButton: boolean;
  onButtonPress: () => void;
}

export const LocalDataSyncStatusCard = ({
  localDataSync: { type, siteName, status, lastUpdatedAt },
  enableButton,
  onButtonPress,
  style,
  ...others
}: LocalDataSyncStatusCardProps) => {
  const { t } = useTranslation();
  const { icon, title } = KINDS[type];
  const state = STATES[status];

  // An item with the `siteName` "Home" is titled "Home"; an empty or missing name falls back to
  // the title of its type. `others` comes after `testID`, so a caller can replace that id, and
  // `style` comes last in its array, so the caller's values win over the card's.
  return (
    <View testID="sync-item" {...others} style={[styles.card, style]}>
      <View style={styles.row}>
        <CircleIcon name={icon} size="small" color="black" backgroundColor={COLORS.WHITE} style={styles.icon} />
        <View style={styles.texts}>
          <Text type="TEXT_B5" numberOfLines={2}>
            {siteName || t(title)}
          </Text>
          {state && <StateLine color={state.color} text={t(state.label)} />}
        </View>
        {enableButton && (
          <ButtonText leftIcon="info-box" onPress={onButtonPress} style={styles.retry}>
            <Text type="TEXT_L10" isDarkTheme customStyle={styles.retryText}>
              {t('GLOBAL.RETRY')}
            </Text>
          </ButtonText>
        )}
      </View>
      {!!lastUpdatedAt && (
        <Text type="TEXT_L11" numberOfLines={1} ellipsizeMode="head" customStyle={styles.updated}>
          {`${t('GLOBAL.LAST_UPDATE')} ${lastUpdatedAt}`}
        </Text>
      )}
    </View>
  );
};

/**
 * Wrapping depends on the basis of 150 in `texts`. In a row 300 wide, the icon takes 36 and the
 * texts 150, which leaves 114 less two gaps for the button; a wider one moves to the next line,
 * where its automatic left margin keeps it at the right edge.
 */
const styles = StyleSheet.create({
  card: { gap: MARGIN.SMALL, padding: PADDING.DEFAULT, borderRadius: 8, backgroundColor: COLORS.BG_TEXT_INPUTS },
  // Where the button's text is long, as in German, it moves under the title instead of breaking the title's words.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: MARGIN.SMALL },
  icon: { width: 36, height: 36 },
  texts: { flexGrow: 1, flexBasis: 150, gap: 2 },
  retry: { alignSelf: 'center', marginLeft: 'auto', width: 'auto', minHeight: 44, paddingHorizontal: PADDING.SMALL },
  retryText: { marginLeft: 4 },
  updated: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
