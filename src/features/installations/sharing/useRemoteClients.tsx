/*
 * Fetches the quota of one user on one gateway and offers to lock, unlock or delete its devices.
 * Each request first opens a bottom sheet with a question; only its button starts the change, and
 * success leads to a new fetch that replaces the quota in local state. The rows thus show the
 * result of the last successful fetch and are not altered in advance.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import type { RemoteClient, RemoteSlotQuota } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import type { Dispatched } from '../../../operations/operation';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet } from '../../../ui';

/**
 * `texts` is the prefix of the translation keys, so each needs a TITLE and a DESCRIPTION; the
 * title also labels the confirming button. `as const` keeps the names as literal types.
 */
const QUESTIONS = {
  lock: { id: BOTTOM_SHEET_ID.LOCK_CLIENT, texts: 'LOCK_CLIENT_DRAWER', icon: 'lock' },
  unlock: { id: BOTTOM_SHEET_ID.UNLOCK_CLIENT, texts: 'UNLOCK_CLIENT_DRAWER', icon: 'lock-open' },
  delete: { id: BOTTOM_SHEET_ID.DELETE_CLIENT, texts: 'DELETE_CLIENT_DRAWER', icon: 'delete' },
} as const;

/** A user's remote devices on a gateway. Only the cloud keeps them, so each change is followed by a fetch. */
export const useRemoteClients = (deviceId: number, userId?: number | null) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const awaitOperation = useAwaitedOperation();
  const { open, close } = useBottomSheet();
  const [quota, setQuota] = useState<RemoteSlotQuota>();

  const fetchQuota = () => {
    // Without a user id no request is sent, and `quota` stays undefined.
    if (!userId) return;
    const whose = { selectedDeviceId: deviceId, userId };
    awaitOperation(dispatch(installationsAsync.fetchGatewaysRemoteClients(whose)), setQuota);
  };

  const onOpened = useEffectEvent(fetchQuota);
  // Runs once on mount; the effect event spares it from listing `fetchQuota`, which is a new
  // function on every render.
  useEffect(() => onOpened(), []);

  // `change` is a function and not a dispatched operation, because dispatching starts the request
  // at once. Cancelling closes the sheet without calling it.
  const confirm = (question: keyof typeof QUESTIONS, change: () => Dispatched) => {
    const { id, texts, icon } = QUESTIONS[question];
    open({
      id,
      title: t(`${texts}.TITLE`),
      content: (
        <GenericDrawer
          description={t(`${texts}.DESCRIPTION`)}
          buttonText={t(`${texts}.TITLE`)}
          leftButtonIcon={icon}
          onButtonPress={() => {
            close();
            // The fetch is the success callback, so it starts after the change is done; a failed
            // change leaves the present quota on screen.
            awaitOperation(change(), fetchQuota);
          }}
          linkText={t('GLOBAL.CANCEL')}
          onLinkPress={close}
        />
      ),
    });
  };

  return {
    quota,
    // The question and the sent value both follow from the slot's state: a locked one asks to
    // unlock and sends `locked: false`. The slot's own `id` goes out, not the client id shown on
    // the card.
    askToChangeLock: ({ id: slotId, locked }: RemoteClient) =>
      confirm(locked ? 'unlock' : 'lock', () =>
        dispatch(installationsAsync.editRemoteClient({ deviceId, slotId, locked: !locked })),
      ),
    askToDelete: ({ id: slotId }: RemoteClient) =>
      confirm('delete', () => dispatch(installationsAsync.deleteRemoteClient({ deviceId, slotId }))),
  };
};
