/*
 * Checks filtering, searching and sorting of installations against one shared set of fixtures. The
 * names describe what each installation stands for, mostly how many automations its gateway model
 * allows, and `namesOf` turns a result into a string that shows both content and order. Changing a
 * fixture therefore shifts the expected strings of several tests.
 */
import type { DeviceModels } from '../../../domain/devices/modelCatalogue';
import type { Installation, InstallationFilters } from '../../../domain/records/installations';
import type { Contact } from '../../../domain/records/people';
import { applyInstallationFilters, searchInInstallations, sortInstallations } from './installationFilters';

const namesOf = (installations: Installation[]) => installations.map(({ name }) => name).join(' ');

/**
 * Values on both sides of each limit: 9 falls in '0-10', 10 and 30 in '10-30', and 31 in '30+'.
 * Model 5 has no maximum and fits no range.
 */
const MAX_AUTOMATIONS = { 1: 9, 2: 10, 3: 30, 4: 31, 5: undefined };
/**
 * `Object.entries` turns the ids into strings, so `Number` restores them to match the numeric
 * `modelId` of the devices.
 */
const models = Object.fromEntries(
  Object.entries(MAX_AUTOMATIONS).map(([id, maxAutomations]) => [id, { id: Number(id), maxAutomations }]),
) as unknown as DeviceModels;

const master = (id: number, modelId: number) => ({ id, modelId, rootId: null, parentId: null });
/**
 * The slave in 'Nine' has model 4, which allows 31, yet '30+' must not find 'Nine', because only
 * masters count.
 */
const slave = (id: number, modelId: number) => ({ id, modelId, rootId: 1, parentId: 1 });

const contacts = [{ id: 7 } as Contact];
/**
 * Absent from `contacts`, so the link that 'Thirty' holds leads nowhere.
 */
const DELETED_CONTACT = 8;

/**
 * A missing `isLocal` counts as connected. 'Unlimited' also has a device whose model, 99, is not
 * among the models, and 'Empty' has no devices at all.
 */
const installations: Installation[] = [
  { id: 1, name: 'Nine', devices: [master(11, 1), slave(12, 4)], localUserId: 7 },
  { id: 2, name: 'Ten', devices: [master(21, 2)], isLocal: false },
  { id: 3, name: 'Thirty', devices: [master(31, 3)], isLocal: true, localUserId: DELETED_CONTACT },
  { id: 4, name: 'More', devices: [master(41, 4)], localUserId: null },
  { id: 5, name: 'Unlimited', devices: [master(51, 5), master(52, 99)], userId: 1 },
  { id: 6, name: 'Empty', isLocal: true },
];
const gateways = installations.flatMap(({ devices = [] }) => devices);
/**
 * Only 'Ten' passes as administrated: the transfer of 'More' is not accepted, and that of
 * 'Unlimited' is over.
 */
const transfers = [
  { id: 1, siteId: 2, accepted: true },
  { id: 2, siteId: 4, accepted: false },
  // The installation has come back since.
  { id: 3, siteId: 5, accepted: true, ownerId: 1 },
];
const ALL = namesOf(installations);

// In the last case the support requests and the range each leave 'Ten Thirty', and the accepted
// transfer then removes 'Thirty'.
test.each<{ filters?: InstallationFilters; left: string }>([
  { filters: undefined, left: ALL },
  {
    filters: { supportRequest: false, connectionType: undefined, automationNumber: '', isAdministrator: false },
    left: ALL,
  },
  { filters: { automationNumber: '0-10' }, left: 'Nine' },
  { filters: { automationNumber: '10-30' }, left: 'Ten Thirty' },
  { filters: { automationNumber: '30+' }, left: 'More' },
  { filters: { automationNumber: '11' }, left: '' },
  { filters: { connectionType: { id: 'local', text: '' } }, left: 'Thirty Empty' },
  { filters: { connectionType: { id: 'connected', text: '' } }, left: 'Nine Ten More Unlimited' },
  { filters: { supportRequest: true }, left: 'Ten Thirty' },
  { filters: { isAssociated: true }, left: 'Nine' },
  { filters: { isAdministrator: true }, left: 'Ten' },
  { filters: { supportRequest: true, automationNumber: '10-30', isAdministrator: true }, left: 'Ten' },
])('the filters $filters leave the installations "$left"', ({ filters, left }) => {
  // The support requests name 3 before 2, yet 'Ten' is expected before 'Thirty': the order of the
  // installations is kept.
  const found = applyInstallationFilters(installations, filters, models, [3, 2], gateways, transfers, contacts);
  expect(namesOf(found)).toBe(left);
});

test('unfetched transfers and contacts hide no installation, while unfetched support requests empty it', () => {
  const apply = (filters: InstallationFilters) =>
    namesOf(applyInstallationFilters(installations, filters, models, undefined, gateways, undefined, undefined));
  expect(apply({ isAdministrator: true })).toBe(ALL);
  // 'Thirty' is back, since its link can't be recognised as dead without the contacts.
  expect(apply({ isAssociated: true })).toBe('Nine Thirty');
  expect(apply({ supportRequest: true })).toBe('');
});

test.each([
  { text: '', found: ALL },
  { text: 'T', found: 'Ten Thirty Unlimited Empty' },
  { text: 'ten ', found: '' },
])('a search for "$text" finds "$found"', ({ text, found }) => {
  // Has no name, so the search must cope with that. An empty text returns it as well, which leaves
  // a trailing space for `trim` to remove.
  const nameless = { id: 7 } as Installation;
  expect(namesOf(searchInInstallations(text, [...installations, nameless])).trim()).toBe(found);
});

test('cloud installations come before local ones, both sorted by name regardless of case and accents', () => {
  // Comparing character codes would put 'Östlich' after 'zoo' and 'Attic' before 'aal'.
  const named = (name: string, isLocal?: boolean) => ({ id: 1, name, isLocal });
  expect(
    namesOf(
      sortInstallations([named('zoo'), named('Attic', true), named('Östlich'), named('Post'), named('aal', true)]),
    ),
  ).toBe('Östlich Post zoo aal Attic');
});
