/*
 * Screen that lists the transfer requests, with pull to refresh and a swipe on those still
 * pending. `useTransferRequests` supplies the data and the actions; the screen itself keeps only
 * the id of the row swiped last. That one id is what limits the list to a single open row: a swipe
 * sets it, and a row with another id is told to close.
 */
import { useState } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList } from '../../../platform/flashList';
import { RefreshControl } from '../../../platform/refreshControl';
import { EmptySearch, ScreenContainer, SimpleHeader } from '../../../ui';
import { TransferRequestCard } from './TransferRequestCard';
import { useTransferRequests } from './useTransferRequests';

/** The installations that a technician has offered to customers. */
export const TransferRequestsHistory = ({ navigation }: MainStackProps<MainStackScreen.TRANSFER_REQUESTS_HISTORY>) => {
  const { t } = useTranslation();
  const { requests, areKnown, isLoading, refresh, resend, remove } = useTransferRequests();
  // Undefined until the first swipe. When it changes from 4 to 9, row 4 gets `mayStayOpen` false
  // and closes, while row 9 may stay open.
  const [openedId, setOpenedId] = useState<number>();

  // `extraData` makes the list render its rows again when only `openedId` has changed; with the
  // same `data` alone, the former row would not learn that it has to close. The empty message
  // waits for `areKnown`, so the user is not told that there are no requests before this is
  // certain.
  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={t('TRANSFER_REQUESTS_HISTORY.TITLE')} onBackPress={navigation.goBack} />}
    >
      {requests?.length ? (
        <FlashList
          data={requests}
          extraData={openedId}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <TransferRequestCard
              // Without a key, a recycled row would stay swiped open for another request.
              key={item.id}
              item={item}
              name={item.siteName ?? ''}
              mayStayOpen={item.id === openedId}
              handleOpenSwipeCb={setOpenedId}
              onTransferPress={resend}
              onDeleteTransferPress={remove}
            />
          )}
          refreshControl={<RefreshControl refreshing={isLoading} onRefresh={refresh} />}
        />
      ) : (
        areKnown && <EmptySearch text={t('TRANSFER_REQUESTS_HISTORY.EMPTY')} />
      )}
    </ScreenContainer>
  );
};
