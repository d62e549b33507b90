/*
 * Takes one snapshot of the store, picks a site, device, contact, template and list from it, and
 * offers weighted changes that fit them. Only the drawn builder is called; it returns the ledger
 * entries the change should lead to, together with a `run` that dispatches it. Nothing reaches the
 * store before the caller invokes `run`, which works with ids, versions and lists from the
 * snapshot, so the store should not move on in between. The result is undefined or false if the
 * drawn change has no fitting entry, and the caller has to cope with that.
 */
import { authAsync, authSelectors } from '../../account';
import { settingsSelectors } from '../../app/settings';
import {
  SafetyInputsCategoriesList,
  SafetyInputsEnabled,
  SafetyInputsState,
} from '../../domain/enumerations/automations';
import { CategoryDevice } from '../../domain/enumerations/devices';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { addADeviceToDevices, addToRoot, parseDeviceTreeToDevices } from '../../domain/installations/deviceTree';
import { toBoardUser } from '../../domain/installations/localSiteDocument';
import { createNewInstallation, generateRandomId } from '../../domain/installations/newInstallation';
import type { Installation, SiteDevice } from '../../domain/records/installations';
import { technicianQiroKeyActions, technicianQiroKeyAsync } from '../../local/qiroKey';
import { installationsAsync } from '../../operations/installations';
import { getLocalInstallations } from '../../operations/sync/sync.selectors';
import type { Chance } from './chance.node';
import { backupsOnPhone, tagOf } from './facts.node';
import type { Change, Ledger } from './ledger.node';
import type { App } from './phone.node';

/** What the user is about to do. `run` throws where the user would see an error. */
type UserChange = { changes: Change[]; run: () => unknown };

type Setting = { app: App; chance: Chance; ledger: Ledger; newNumber: () => number };

/**
 * Creating and editing a site both spread this and set only the name, so an edit of a site made
 * here changes nothing but its name.
 */
const PLACE = { description: '', address: 'Feldweg 2', latitude: 50.85, longitude: 6.94, timezone: 'Europe/Berlin' };

/** For operations that are fulfilled with the outcome of another operation */
const unwrapTwice = async (dispatched: { unwrap: () => Promise<unknown> }) => {
  // The outer `unwrap` throws if the operation itself is rejected. A fulfilled one may carry the
  // action of an inner operation, whose rejection shows only in its `meta`. `Object` turns an
  // undefined outcome into `{}`, which passes as success.
  if ((await dispatched.unwrap().then(Object))?.meta?.requestStatus === 'rejected') throw new Error('Refused');
};

/** Draws a random change that a technician can make at the moment, made in the same way as by the screens. */
export const drawUserChange = ({ app: { dispatch, getState }, chance, ledger, newNumber }: Setting) => {
  const state = getState();
  const user = authSelectors.getUserInfo(state);
  const isOffline = settingsSelectors.isOffline(state);
  const installations = installationsSelectors.getInstallations(state);
  // With the number 7, `newName('site')` gives "site7 first". A later `otherName` puts the tag in
  // front again, as in "site7 v12", so the ledger finds the renamed item under its old key.
  const newName = (kind: string) => `${kind}${newNumber()} first`;
  const otherName = (name?: string | null) => `${tagOf(name)} v${newNumber()}`;

  /** Of several copies the user works on the one that counts: the one still to be uploaded, else the latest. */
  const pick = <Item extends { id: number; createdOffline?: boolean }>(
    items: Item[] = [],
    nameOf: (item: Item) => unknown,
  ) => {
    // Among copies with the same tag and the ids 5, 9 and 3, the last one created offline, the
    // ranks are 5, 9 and infinity, so 3 wins. Without an offline copy it would be 9.
    const rank = ({ id, createdOffline }: Item) => (createdOffline ? Number.POSITIVE_INFINITY : id);
    const tag = (item: Item) => tagOf(String(nameOf(item)));
    // An item drops out only if a copy ranks strictly higher, so two offline copies with one tag
    // both remain candidates.
    const counts = (item: Item) => !items.some((other) => tag(other) === tag(item) && rank(other) > rank(item));
    return chance.oneOf(items.filter((item) => counts(item) && !ledger.wasRemoved(tag(item))));
  };

  const site = pick(getLocalInstallations(state), ({ name }) => name);
  const siteKey = tagOf(site?.name);
  // Devices are filtered by their full key, because the ledger holds them below their site.
  // Without a site or device the two keys mean nothing, but they are used only in the lists that
  // are added when both exist.
  const device = chance.oneOf(
    site?.devices?.filter(({ name }) => !ledger.wasRemoved(`${siteKey}/${tagOf(name)}`)) ?? [],
  );
  const deviceKey = `${siteKey}/${tagOf(device?.name)}`;
  const contact = pick(user?.contacts, ({ firstName }) => firstName);
  const template = pick(user?.templates, ({ name }) => name);
  const list = pick(user?.boardusersLists, ({ name }) => name);

  // An empty parent adds no slash: a site is recorded as `site7`, a device in it as
  // `site7/device8`. The value is the full name, so a rename overwrites the entry under the same
  // key.
  const named = (parent: string, name: string, run: () => unknown): UserChange => ({
    changes: [[`${parent}${parent && '/'}${tagOf(name)}`, name]],
    run,
  });
  // A change that has a key but no value records that the item is gone.
  const removal = (key: string, run: () => unknown): UserChange => ({ changes: [[key]], run });

  const createSite = () => {
    const name = newName('site');
    // The site is built when the change is drawn, and `run` merely adds it. This needs a signed-in
    // user, as the id would otherwise become NaN.
    const created = createNewInstallation(Number(user?.id), { ...PLACE, name }, true, true, installations);
    return named('', name, () => dispatch(installationsActions.addInstallation(created)));
  };

  // Pairs of a weight and a builder. The weights depend on the state: a site without devices gets
  // one with weight 15 instead of 2, since the changes in `deviceChanges` need a device, and a
  // contact created offline is assigned with 20 instead of 3.
  const siteChanges = (held: Installation): [number, () => UserChange | false | undefined][] => [
    [
      4,
      () => {
        const installationEdited = { ...PLACE, siteId: held.id, name: otherName(held.name) };
        return named('', installationEdited.name, () =>
          unwrapTwice(dispatch(technicianQiroKeyAsync.editInstallation({ installationEdited }))),
        );
      },
    ],
    [
      1.5,
      () =>
        removal(siteKey, () =>
          unwrapTwice(dispatch(technicianQiroKeyAsync.deleteInstallation({ installationId: held.id }))),
        ),
    ],
    [
      contact?.createdOffline ? 20 : 3,
      () =>
        contact && {
          changes: [[`${siteKey}/contact`, tagOf(contact.firstName)]],
          // The ledger expects the contact's tag here, not its full name, so the entry stays true
          // when the contact is renamed later.
          run: () => {
            const payload = { LocalsiteId: held.id, LocaluserId: contact.id, Version: held.version };
            return dispatch(installationsAsync.associateContactToInstallation({ payload, isLocal: true })).unwrap();
          },
        },
    ],
    [
      1,
      () =>
        removal(`${siteKey}/contact`, () =>
          dispatch(installationsAsync.removeAssociateContactToInstallation(held.id)).unwrap(),
        ),
    ],
    [
      held.devices?.length ? 2 : 15,
      () => {
        // `ParentId` equals `SiteId`, which places the device directly under the site, in line
        // with `addToRoot` below.
        const node = {
          Id: generateRandomId(installations),
          Name: newName('device'),
          SiteId: held.id,
          ParentId: held.id,
          ModelId: 210,
          CategoryId: CategoryDevice.Automation,
          bvqAddress: 1,
          automationClass: 1,
          automationBoardId: 1,
        };
        // An installation holds its devices twice, as a flat list and as a tree. Both are extended
        // from the same node, or they would disagree about the new device.
        const devices = addADeviceToDevices(parseDeviceTreeToDevices(node), held.devices);
        const changed = { ...held, editedOffline: true, devices, devicesTree: addToRoot(held.devicesTree, node) };
        return named(siteKey, node.Name, () => dispatch(installationsActions.updateInstallation(changed)));
      },
    ],
  ];

  const deviceChanges = (siteId: number, held: SiteDevice): [number, () => UserChange | false | undefined][] => {
    // These lookups run at every draw with a site and a device, even if the change finally drawn
    // is a different one.
    const deviceId = held.id;
    const boardUsers = installationsSelectors.getTransmitters(state, deviceId);
    const backup = chance.oneOf(backupsOnPhone(state, deviceId));
    /** What an operation on the board changes in the store */
    const onBoard = (action: Parameters<typeof dispatch>[0]) => () => {
      // The first action stores the new data, the second marks the installation that has this
      // device as edited offline. A change made on the board needs both.
      dispatch(action);
      dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId }));
    };
    // Takes the complete list of users, not a difference: adding passes the old list plus one,
    // removing passes the list without its first user.
    const holdBoardUsers = (transmitters: typeof boardUsers) =>
      onBoard(installationsActions.addTransmittersAct([{ deviceId, transmitters }]));

    return [
      [
        2,
        () => {
          const automationEdited = { deviceId, siteId, name: otherName(held.name), description: '' };
          return named(siteKey, automationEdited.name, () =>
            dispatch(technicianQiroKeyAsync.editAutomation({ automationEdited })).unwrap(),
          );
        },
      ],
      [
        1,
        () => ({
          changes: [deviceKey, ...ledger.keysWithin(deviceKey)].map((key): Change => [key]),
          // Everything the ledger knows below the device goes with it, so `site7/device8/user9` is
          // recorded as removed too. The store drops the device only after the operation has
          // succeeded; a rejection throws first and leaves it in place.
          run: async () => {
            const node = { Id: deviceId, SiteId: siteId };
            await dispatch(installationsAsync.deleteDevice({ device: node, isTechnician: true })).unwrap();
            dispatch(installationsActions.deleteDeviceAct(node));
          },
        }),
      ],
      [
        8,
        () => {
          // The code is the number in hexadecimal, 26 becoming "1a". The position is the length of
          // the list before the addition, hence 0 on an empty board.
          const added = {
            name: newName('user'),
            code: newNumber().toString(16),
            type: 64,
            position: boardUsers.length,
          };
          return named(deviceKey, added.name, holdBoardUsers([...boardUsers, added]));
        },
      ],
      [
        2,
        () =>
          boardUsers[0] && removal(`${deviceKey}/${tagOf(boardUsers[0].name)}`, holdBoardUsers(boardUsers.slice(1))),
      ],
      [
        5,
        () => {
          // The key contains the register, so a second change of register 1 replaces the value
          // expected under `setting1` instead of adding an entry.
          const setting = { regId: chance.below(3), value: newNumber(), edited: true };
          return {
            changes: [[`${deviceKey}/setting${setting.regId}`, String(setting.value)]],
            run: onBoard(technicianQiroKeyActions.updateSettingsDataForSyncAct({ deviceId, settings: [setting] })),
          };
        },
      ],
      [
        2,
        () => {
          // All inputs share the one key `inputs`, and the name of the latest input is the value
          // expected there.
          const input = {
            name: newName('input'),
            position: 0,
            enabled: SafetyInputsEnabled.DISABLED,
            state: SafetyInputsState.OK,
          };
          const safetyInputsCategory = [{ category: SafetyInputsCategoriesList.WIRED, safetyInputs: [input] }];
          return {
            changes: [[`${deviceKey}/inputs`, input.name]],
            run: onBoard(installationsActions.addAutomationSafetyInputAct([{ deviceId, safetyInputsCategory }])),
          };
        },
      ],
      [
        6,
        () => {
          // The backup contains the board users of the snapshot, so later changes to the board do
          // not alter what it should hold.
          const made = { id: Date.now(), date: Date.now(), name: newName('backup'), boardusersData: boardUsers };
          return named(deviceKey, made.name, () =>
            dispatch(installationsAsync.createLocalBackup({ deviceId, backup: made })).unwrap(),
          );
        },
      ],
      [
        2,
        () => {
          // The name is made before the check for a backup, so a number is used up even if there
          // is nothing to rename.
          const name = otherName(backup?.name);
          return (
            backup &&
            named(deviceKey, name, () =>
              dispatch(installationsAsync.renameLocalBackup({ deviceId, backupId: backup.id, name })).unwrap(),
            )
          );
        },
      ],
      [
        1.5,
        () =>
          backup &&
          removal(`${deviceKey}/${tagOf(backup.name)}`, () =>
            dispatch(installationsAsync.deleteLocalBackup({ deviceId, backupId: backup.id })).unwrap(),
          ),
      ],
      [
        3,
        () => {
          const [Name, Value] = [newName('template'), newNumber()];
          const payload = {
            Name,
            Version: user?.templatesVersion ?? '',
            LocaldeviceId: deviceId,
            SettingsData: [{ RegId: 1, Value }],
          };
          // Only a failed creation throws. The list is fetched afterwards without `unwrap`, so a
          // failed fetch goes unnoticed here.
          return newEntry(Name, Value, async () => {
            await dispatch(authAsync.createTemplate({ payload, onlyOnlineMode: false })).unwrap();
            await dispatch(authAsync.fetchAllTemplates());
          });
        },
      ],
      [
        3,
        () => {
          const Name = newName('list');
          const board = {
            BvqClassName: 'SLG24',
            BvqClassId: 1,
            BvqBoardId: 1,
            Boardusers: boardUsers.map(toBoardUser),
          };
          const payload = {
            ...board,
            Name,
            Version: user?.boardusersListsVersion ?? '',
            LocaldeviceId: deviceId,
            LocalsiteId: siteId,
          };
          // The contents are compared as text: two users are recorded as "user3 first,user4
          // first", in the order of the board.
          return newEntry(
            Name,
            boardUsers.map(({ name }) => name),
            async () => {
              await dispatch(authAsync.createExportedBoardusersList({ payload, onlyOnlineMode: false })).unwrap();
              await dispatch(authAsync.getAllExportedBoardusersList());
            },
          );
        },
      ],
    ];
  };

  // Name and contents have separate keys, because a rename records only the name and must leave
  // the expected contents as they are.
  const newEntry = (name: string, contents: unknown, run: () => unknown): UserChange => ({
    changes: [
      [tagOf(name), name],
      [`${tagOf(name)}/contents`, String(contents)],
    ],
    run,
  });
  const toContact = (name: string, Phone = '') => {
    // "contact5 first" becomes the first name "contact5" and the last name "first". The first name
    // thus carries the tag, which is why contacts are picked and recorded by it.
    const [FirstName, LastName] = name.split(' ');
    return { FirstName, LastName, Phone, Email: '', Address: '', Version: user?.contactsVersion ?? '' };
  };
  /** Offline the screens only let the user change entries that were created offline. */
  const isEditable = (entry: { createdOffline?: boolean }) => !isOffline || !!entry.createdOffline;

  const entryChanges: [number, () => UserChange | false | undefined][] = [
    [
      3,
      () => {
        const [name, phone] = [newName('contact'), `+49${newNumber()}`];
        return newEntry(name, phone, async () => {
          await dispatch(authAsync.createContact({ payload: toContact(name, phone), onlyOnlineMode: false })).unwrap();
          await dispatch(authAsync.fetchContactsList());
        });
      },
    ],
    [
      2,
      () => {
        // The old phone number is sent along, as `toContact` would otherwise blank it and break
        // the recorded contents.
        const name = otherName(contact?.firstName);
        return (
          contact &&
          isEditable(contact) &&
          named('', name, () =>
            dispatch(
              authAsync.editContact({ contactId: contact.id, contact: toContact(name, contact.phone) }),
            ).unwrap(),
          )
        );
      },
    ],
    [
      1,
      () =>
        contact &&
        isEditable(contact) && {
          changes: [
            [tagOf(contact.firstName)],
            ...installations
              .filter(({ localUserId }) => localUserId === contact.id)
              .map(({ name }): Change => [`${tagOf(name)}/contact`]),
          ],
          // Installations that refer to the contact lose it as well, hence their `/contact` keys
          // among the changes. Their references are cleared only once the deletion has succeeded.
          run: async () => {
            await dispatch(
              authAsync.deleteContact({ contactId: contact.id, version: user?.contactsVersion ?? '' }),
            ).unwrap();
            dispatch(installationsActions.clearLocalUserIdOnDeleteContact(contact.id));
          },
        },
    ],
    [
      2,
      () => {
        const payload = { Name: otherName(template?.name), Version: user?.templatesVersion ?? '' };
        return (
          template &&
          isEditable(template) &&
          named('', payload.Name, () =>
            dispatch(authAsync.renameTemplate({ templateId: template.id, payload })).unwrap(),
          )
        );
      },
    ],
    [
      1,
      () =>
        template &&
        isEditable(template) &&
        removal(tagOf(template.name), () =>
          dispatch(
            authAsync.deleteTemplate({ templateId: template.id, version: user?.templatesVersion ?? '' }),
          ).unwrap(),
        ),
    ],
    [
      2,
      () => {
        const payload = { Name: otherName(list?.name), Version: user?.boardusersListsVersion ?? '' };
        return (
          list &&
          isEditable(list) &&
          named('', payload.Name, () =>
            dispatch(authAsync.renameExportedBuList({ buListId: list.id, payload })).unwrap(),
          )
        );
      },
    ],
    [
      1,
      () =>
        list &&
        isEditable(list) &&
        removal(tagOf(list.name), () =>
          dispatch(
            authAsync.deleteExportedBoardusersList({ buListId: list.id, version: user?.boardusersListsVersion ?? '' }),
          ).unwrap(),
        ),
    ],
  ];

  // Without a site, creating one has 30 of 42 parts of the weight, the entries sharing the other
  // 12. With a site it falls to 3 and the changes to site and device join in. The final call runs
  // the drawn builder, not the change.
  return chance.weighted([
    [site ? 3 : 30, createSite],
    ...(site ? siteChanges(site) : []),
    ...(site && device ? deviceChanges(site.id, device) : []),
    ...entryChanges,
  ])();
};
