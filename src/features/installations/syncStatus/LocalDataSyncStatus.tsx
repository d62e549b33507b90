/*
 * Screen that shows the items of `useLocalDataSyncStatus` as a scrolling list of cards, or an
 * empty message when there are none. The hook owns the state and the rules: the screen asks
 * `canRetry` about an item, hands the whole item back to `retry`, and ties the sticky footer
 * button to `start`, disabled while `canStart` is false. Dates become text here, so that the card
 * has nothing to format.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList } from '../../../platform/flashList';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  EmptySearch,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
} from '../../../ui';
import { LocalDataSyncStatusCard } from './LocalDataSyncStatusCard';
import { useLocalDataSyncStatus } from './useLocalDataSyncStatus';

/** Lists the data that is kept on the phone, with its synchronisation state. */
export const LocalDataSyncStatus = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const { items, canRetry, retry, canStart, start } = useLocalDataSyncStatus();

  // The page's own scrolling is off because the list scrolls itself. `item.lastUpdatedAt && …`
  // passes a missing date on as it is, and the card then leaves out its date line.
  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={t('USER_PROFILE_HOME.SYNC_DATA')} onBackPress={goBack} />}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={
        <ButtonText leftIcon="cloud-sync" disabled={!canStart} onPress={start}>
          {t('LOCAL_DATA_SYNC.START_BUTTON')}
        </ButtonText>
      }
    >
      {items.length ? (
        <FlashList
          data={items}
          // An outdated installation has two items that differ only in `siteName`.
          keyExtractor={({ type, id, siteName }) => `${type} ${id} ${siteName}`}
          renderItem={({ item }) => (
            <LocalDataSyncStatusCard
              localDataSync={{
                ...item,
                lastUpdatedAt: item.lastUpdatedAt && t('DATE_FORMAT.DATE_TIME', { date: item.lastUpdatedAt }),
              }}
              enableButton={canRetry(item)}
              onButtonPress={() => retry(item)}
              style={styles.card}
            />
          )}
          bounces={false}
          maintainVisibleContentPosition={{ disabled: true }}
          contentContainerStyle={styles.list}
        />
      ) : (
        <EmptySearch text={t('LOCAL_DATA_SYNC.EMPTY')} />
      )}
    </ScreenContainer>
  );
};

/**
 * The space between cards is the bottom margin of each card, so the last one adds it to the list's
 * padding.
 */
const styles = StyleSheet.create({ list: { padding: PADDING.DEFAULT }, card: { marginBottom: MARGIN.SMALL } });
