/*
 * Joins the stored scenarios with an edit form and the actions to run, edit and remove one of
 * them. Each action dispatches a thunk and tells the outcome in a toast; a successful edit or
 * removal also fetches the list again. Scenarios and busy flags are shared through the store,
 * while the form and the removal flags belong to each caller.
 */
import { isFulfilled } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsSelectors } from '../../../domain/installations';
import type { Scenario } from '../../../domain/records/notices';
import { installationsAsync } from '../../../operations/installations';
import { useLoader } from '../../../ui';

/**
 * Copies just the fields the form needs. Without a scenario it gives a blank form: id 0, siteId 0
 * and two empty texts.
 */
const formOf = ({ id = 0, siteId = 0, name = '', descr = '' }: Partial<Scenario> = {}) => ({ id, siteId, name, descr });

/** The fetched scenarios, and what can be done with one of them. Each use of the hook has a form of its own. */
export const useScenarios = (scenarioId?: number) => {
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const { genericSuccessToast, genericErrorToast } = useHelperToast();
  const scenarios = useAppSelector(installationsSelectors.getScenariosList);
  const installations = useAppSelector(installationsSelectors.getInstallations);
  const scenarioSelected = scenarios.find(({ id }) => id === scenarioId);
  // Follows the store on each render, unlike `opened`, which keeps the values of the first render
  // until a save succeeds. The check for changes uses `stored`; the edit sends `opened` along as
  // the values the user started from.
  const stored = formOf(scenarioSelected);
  const [opened, setOpened] = useState(stored);
  const [newDataScenario, setNewDataScenario] = useState(opened);
  const [scenarioRemovedOK, setScenarioRemovedOK] = useState(false);
  const [scenarioRemovedKO, setScenarioRemovedKO] = useState(false);

  const tell = (outcome: unknown) => {
    const hasSucceeded = isFulfilled(outcome);
    if (hasSucceeded) genericSuccessToast();
    else genericErrorToast();
    return hasSucceeded;
  };

  // Reads both ids at the time of the call, so the fetch uses the user and site the store holds by
  // then.
  const fetchAgain = () =>
    dispatch(
      installationsAsync.fetchScenariosList({
        userId: installationsSelectors.getUserIdForScenariosList(getState()),
        siteId: installationsSelectors.getSiteIdForScenariosList(getState()),
      }),
    );

  const executeSelectedScenario = async () => {
    // The busy overlay appears one render later: a second press before that would move the gates once more.
    if (scenarioId === undefined || installationsSelectors.getExecuteScenarioLoader(getState())) return;
    tell(await dispatch(installationsAsync.executeScenario(scenarioId)));
  };

  const editSelectedScenario = async () => {
    // Stops a save of a blank form. If scenario 7 was not in the store at the first render, the
    // form has id 0 and does not match.
    if (scenarioId !== newDataScenario.id) return;
    setLoader(true);
    const outcome = await dispatch(installationsAsync.editScenario({ ...newDataScenario, opened }));
    // `tell` already gives the answer; the second test lets TypeScript know that `outcome` has the
    // payload of a success.
    if (tell(outcome) && isFulfilled(outcome)) {
      // The form stays open, and shows what others have changed meanwhile.
      const saved = formOf(outcome.payload);
      setOpened(saved);
      setNewDataScenario(saved);
      // Not awaited, so the loader goes down before the new list arrives.
      fetchAgain();
    }
    setLoader(false);
  };

  const removeSelectedScenario = async () => {
    if (scenarioId === undefined) return;
    const isRemoved = tell(await dispatch(installationsAsync.removeScenario(scenarioId)));
    // Both flags are set before the fetch below is awaited, because `RemoveScenarioDrawer` reacts
    // to them; set later, they would keep the screen open until the list had arrived.
    setScenarioRemovedOK(isRemoved);
    setScenarioRemovedKO(!isRemoved);
    if (isRemoved) await fetchAgain();
  };

  return {
    scenarios,
    scenarioSelected,
    loaderExecuteScenario: useAppSelector(installationsSelectors.getExecuteScenarioLoader),
    loaderRemoveScenario: useAppSelector(installationsSelectors.getRemoveScenarioLoader),
    siteName: (scenario?: Scenario) => installations.find(({ id }) => id === scenario?.siteId)?.name ?? '',
    newDataScenario,
    setNewDataScenario,
    isNewDataScenario: newDataScenario.name !== stored.name || newDataScenario.descr !== stored.descr,
    executeSelectedScenario,
    editSelectedScenario,
    removeSelectedScenario,
    scenarioRemovedOK,
    scenarioRemovedKO,
    setScenarioRemovedOK,
    setScenarioRemovedKO,
  };
};
