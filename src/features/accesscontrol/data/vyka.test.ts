/*
 * Calls the reducer directly with a state and an action, without a store or a cloud. The tests pin
 * down what opening a gateway leaves of the stored data and how the call list of the edited unit
 * reacts to an index, including one outside the list.
 */
import type { VykaContactOfUnit, VykaModuleSettingsSchema } from '../../../domain/records/accessControl';
import { vykaActions, vykaInitialState } from '.';
import { initialState, type VykaState } from './vyka.state';

const schema: VykaModuleSettingsSchema = { moduleType: 0, listSettings: [] };
/**
 * The running loader and the null task differ from the initial state, so the comparison after a
 * switch fails if either survives. Only `config` may.
 */
const filled: VykaState = {
  ...initialState,
  gatewayId: 1021,
  module: { data: [], config: [schema], loader: true },
  contact: { data: [{ ObjId: 'c1', Name: 'Anna', Phone: '+4922155501', Actions: [255, 255] }] },
  taskActive: { data: null },
};

test('opening another gateway clears the records in the store, opening the same one keeps them', () => {
  expect(vykaInitialState(filled, vykaActions.openGateway(1021))).toBe(filled);
  expect(vykaInitialState(filled, vykaActions.openGateway(1022))).toEqual({
    ...initialState,
    gatewayId: 1022,
    module: { data: [], config: [schema] },
  });
});

/**
 * Index 2 lies just past the end and -1 before the start. Both must change nothing, whereas a
 * plain `splice(-1, 1)` would remove b.
 */
const contact = (ContactId: string): VykaContactOfUnit => ({ ContactId });

test.each([
  { index: 0, removed: ['b'], edited: ['new', 'b'] },
  { index: 1, removed: ['a'], edited: ['a', 'new'] },
  { index: 2, removed: ['a', 'b'], edited: ['a', 'b'] },
  { index: -1, removed: ['a', 'b'], edited: ['a', 'b'] },
])('the call list a, b without contact $index is $removed, with it edited $edited', ({ index, removed, edited }) => {
  const state = vykaInitialState(initialState, vykaActions.setTempContactsOfUnit([contact('a'), contact('b')]));
  const idsAfter = (action: Parameters<typeof vykaInitialState>[1]) =>
    vykaInitialState(state, action).unit.tempContactsOfUnit.map(({ ContactId }) => ContactId);

  expect(idsAfter(vykaActions.removeTempContactOfUnitByIndex(index))).toEqual(removed);
  expect(idsAfter(vykaActions.editTempContactOfUnitByIndex({ index, contactOfUnit: contact('new') }))).toEqual(edited);
});
