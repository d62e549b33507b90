/*
 * Holds the fields of an invitation, judges them while they are typed and sends them. The form is
 * put together anew on each render from the field states, the chosen quota and the gateway of the
 * route. After a successful send it opens the result screen, which gets the cleaned email.
 */
import { useState } from 'react';
import type { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { testEmail } from '../../../domain/validation';
import { installationsAsync } from '../../../operations/installations';
import type { ShareDeviceStackProps } from './routes';
import { useShareDevice } from './useShareDevice';

/** A name may hold digits, but is not a number. */
const isAcceptedName = (text: string) => /^[A-Za-z]*$/.test(text) || !Number(text);

export const useShareDeviceToUser = ({
  navigation,
  route,
}: ShareDeviceStackProps<ShareDeviceScreen.SHARE_DEVICE_TO_USER>) => {
  const { deviceId, impersonificationUser } = route.params;
  const dispatch = useThunkDispatch();
  const awaitOperation = useAwaitedOperation();
  const { openRemoteAccessDrawer, selectedItem } = useShareDevice();
  const [email, setEmail] = useState('');
  const [FirstName, setFirstName] = useState('');
  const [LastName, setLastName] = useState('');

  // Not while it is typed: Android may repeat a text that the app changes meanwhile.
  const Email = email.trim().toLowerCase();
  // Passed as it is to the operation, so the spelling of these keys, capitals included, is part of
  // what is sent.
  const form = { Email, FirstName, LastName, RemotesMax: Number(selectedItem.id), DeviceId: deviceId };

  // `testEmail` is truthy for a text that is not acceptable. An empty email raises no error in the
  // field, so an untouched form looks calm.
  return {
    email,
    form,
    isEmailWrong: !!Email && testEmail(Email),
    isComplete: !testEmail(Email) && !!FirstName && !!LastName,
    changeEmail: setEmail,
    // A refused text leaves the state alone, so the field keeps its former value. "R2" passes
    // because it is no number, "12" is refused, and an empty text passes, which lets the field be
    // cleared.
    changeFirstName: (text: string) => isAcceptedName(text) && setFirstName(text),
    changeLastName: (text: string) => isAcceptedName(text) && setLastName(text),
    openRemoteAccessDrawer,
    // Completeness is not checked again here; the caller has to keep the button disabled until
    // `isComplete` holds.
    send: () =>
      awaitOperation(dispatch(installationsAsync.shareDeviceToFinalUser(form)), () =>
        navigation.navigate(MainStackScreen.RESULTS_STACK, {
          screen: ResultsStackScreen.SHARE_DEVICE_RESULT,
          params: { deviceId, email: Email, impersonificationUser },
        }),
      ),
  };
};
