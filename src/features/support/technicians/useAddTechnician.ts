/*
 * Drives a form with one code field and one button, which first searches for a technician and then
 * adds the one found. The button adds only while the code still matches the last hit and that
 * technician is not associated yet; otherwise it searches. Adding means the account first and
 * then, with a `siteId`, the installation. Success replaces the form with the first step of a
 * support request, or with the technician list if there is no `siteId`.
 */
import { isFulfilled } from '@reduxjs/toolkit';
import { useState } from 'react';
import { authAsync, authSelectors } from '../../../account';
import { ResponseCodes } from '../../../api/responseCodes';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import type { RootState } from '../../../app/store';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useMakeCurrent } from '../../../app/toasts/useMakeCurrent';
import { installationsSelectors } from '../../../domain/installations';
import type { Technician } from '../../../domain/records/people';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { useLoader } from '../../../ui';
import type { TicketsStackProps } from '../routes';

const CODE_LENGTH = 8;

/**
 * The message is compared as well, since a bad request alone does not say that the code is
 * unknown. A rejection without a payload counts as another error: `Number(undefined)` is NaN,
 * which equals nothing.
 */
const isUnknownCode = ({ code, message }: ThunkError = {}) =>
  Number(code) === ResponseCodes.RESP_CODE_BAD_REQUEST && message === 'invalid user tech code';

const isListed = (state: RootState, technician: Technician) =>
  !!authSelectors.getTechnicians(state)?.some(({ id }) => id === technician.id);

/** With a `siteId`, the technician must also be in charge of that installation. */
const isAssociated = (state: RootState, technician: Technician, siteId?: number) =>
  isListed(state, technician) &&
  (!siteId || installationsSelectors.getInstallationById(state, siteId)?.technicianId === technician.id);

export const useAddTechnician = ({ navigation, route }: TicketsStackProps<TicketsStackScreen.ADD_TECHNICIAN>) => {
  const siteId = route.params?.siteId;
  const { dispatch, getState } = useAppStore();
  const makeCurrent = useMakeCurrent();
  const fetchTechnicians = () => dispatch(authAsync.fetchTechnicianList());
  const { loader, setLoader } = useLoader();
  const toast = useHelperToast();
  const [code, setCode] = useState('');
  const [searched, setSearched] = useState(false);
  const [found, setFound] = useState<{ technician: Technician; technicianCode: string }>();

  // Searched and compared in capitals, so `ab12cd34` and `AB12CD34` are the same code, and a
  // change of case alone keeps the result valid.
  const technicianCode = code.toUpperCase();
  const alreadyAssociated = useAppSelector((state) => !!found && isAssociated(state, found.technician, siteId));
  // Undefined when the code was changed after the search: the account would get the technician who was found, and the
  // installation the one with the new code.
  const toAdd = found?.technicianCode === technicianCode && !alreadyAssociated ? found.technician : undefined;

  // A hit is kept together with its code, and an unknown code clears the earlier hit. After
  // another failure the earlier hit stays, since the search has said nothing about the code.
  const search = async () => {
    setSearched(true);
    const outcome = await dispatch(authAsync.searchTechnicianByCode(technicianCode));
    if (isFulfilled(outcome)) setFound({ technician: outcome.payload, technicianCode });
    else if (isUnknownCode(outcome.payload)) setFound(undefined);
    else toast.openErrorToast(outcome.payload?.code, outcome.payload?.message);
  };

  const add = async (technician: Technician) => {
    try {
      // Read from the store at this moment. If an earlier try reached the account but failed at
      // the installation, the technician is listed by now and only the second step is repeated.
      if (!isListed(getState(), technician)) {
        // `unwrap` throws when the thunk was rejected, so a failure here skips the installation
        // and ends in the same `catch` as a failure there.
        await dispatch(authAsync.assignTechnicianToUser({ technicianCode, technicianData: technician })).unwrap();
      }
      if (siteId) {
        const association = { siteId, technicianId: technician.id };
        await dispatch(installationsAsync.assignTechnicianToInstallation(association)).unwrap();
      }
    } catch {
      toast.open({ type: 'error', title: 'ADD_TECHNICIAN.ADD_ERROR_TOAST' });
      // Another phone may have added or removed the technician. The next try starts from the new list.
      await fetchTechnicians();
      // The form stays open with its code and result, so the button can be pressed again.
      return;
    }

    // `replace` instead of `navigate`, so that going back does not lead to the finished form.
    if (siteId) {
      const screen = TicketsStackScreen.CREATE_TICKET_FIRST_STEP;
      navigation.replace(MainStackScreen.TICKETS_STACK, { screen, params: { siteId, technician } });
    } else {
      toast.open({ type: 'success', title: 'ADD_TECHNICIAN.ADD_SUCCESS_TOAST' });
      navigation.replace(MainStackScreen.TICKETS_STACK, { screen: TicketsStackScreen.TECHNICIAN_LIST, params: {} });
    }
  };

  const onButtonPress = async () => {
    // Whether to add or to search depends on who is listed, so nothing happens until the list is
    // current.
    if (!code || !(await makeCurrent(authSelectors.areTechniciansCurrent, fetchTechnicians))) return;
    setLoader(true);
    // `toAdd` stems from the render before the wait above. The list fetched meanwhile may show
    // that the technician is already associated, and then the button searches instead of adding
    // again.
    await (toAdd && !isAssociated(getState(), toAdd, siteId) ? add(toAdd) : search());
    setLoader(false);
  };

  // `codeInvalid` is for display: 7 characters set it, while 8 or an empty field do not.
  // `onButtonPress` itself only requires that the field is not empty.
  return {
    code,
    setCode,
    codeInvalid: !!code && code.length !== CODE_LENGTH,
    showsResult: searched && !loader,
    found: found?.technician,
    alreadyAssociated,
    addState: !!toAdd,
    onButtonPress,
  };
};
