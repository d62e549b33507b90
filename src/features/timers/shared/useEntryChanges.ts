import { NavigationContainerRefContext, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import type { Dispatched } from '../../../operations/operation';
import { useBottomSheet } from '../../../ui';
import type { TimersNavigation } from '../routes';
import type { EntryKind } from './entryKinds';

/** What follows each change of a timer or a special day: the list is read again and a toast shows the outcome. */
export const useEntryChanges = (kind: EntryKind, automationId: number) => {
  const navigation = useNavigation<TimersNavigation>();
  // The link of a toast may be pressed after the timers' screens have closed, when `navigation` does not work any more.
  const root = useContext(NavigationContainerRefContext);
  const dispatch = useThunkDispatch();
  const awaitOperation = useAwaitedOperation({ byCodeOnly: true });
  const sheet = useBottomSheet();
  const toasts = useHelperToast();

  const follow = <Result>(change: Dispatched<Result>, onChanged: (result: Result) => void) =>
    awaitOperation(async () => {
      const result = await change.unwrap();
      await dispatch(kind.read(automationId));
      return result;
    }, onChanged);

  const tellSuccess = ({ withLink }: { withLink: boolean }) =>
    toasts.open({
      type: 'success',
      title: 'GENERIC_MESSAGE_TOAST.TITLE.SUCCESS',
      ...(withLink && {
        linkText: 'TIMER.RETURN_TO_THE_TIMING_LIST',
        onLinkPress: () =>
          root?.navigate(MainStackScreen.TIMERS_STACK, { screen: kind.list, params: { automationId } }),
      }),
    });

  return {
    followAddition: (addition: Dispatched<{ Position?: number } | undefined>) =>
      follow(addition, (added) => {
        navigation.replace(kind.detail, { automationId, position: added?.Position ?? 0 });
        tellSuccess({ withLink: true });
      }),

    followModification: (modification: Dispatched, position: number) =>
      follow(modification, () => {
        // `popTo` also closes an editor that the list has opened. The detail would go back to it after a deletion.
        navigation.popTo(kind.detail, { automationId, position });
        tellSuccess({ withLink: true });
      }),

    /**
     * `position` has to come from the route. The entry may be gone from the store, and without a position all entries
     * would be removed.
     */
    removeOne: async (position: number, toast: { withLink: boolean }) => {
      await follow(dispatch(kind.remove({ automationId, payload: position })), () => {
        tellSuccess(toast);
        navigation.goBack();
      });
      sheet.close();
    },

    removeAll: async () => {
      await follow(dispatch(kind.remove({ automationId })), () => tellSuccess({ withLink: false }));
      sheet.close();
    },
  };
};
