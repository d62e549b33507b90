/*
 * Answers the requests about access control gateways: their modules, their lists of records, the
 * tag reader and the programming. A middleware runs ahead of the routes of a gateway, checks the
 * sender's rights and puts the gateway and its panel into the context, from which the handlers
 * take them. The lists share one set of handlers, registered in a loop over LISTS. Records refer
 * to each other by id, so storing one checks its references, and deleting one is either refused or
 * followed by a tidying of what pointed to it.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import type { Device } from '../equipment';
import { removeFrom } from '../removeFrom';
import { VykModuleType } from '../wire/accessControl';
import { ResponseCodes } from '../wire/codes';
import { GatewayModelID } from '../wire/devices';
import { managesDevice, usesDevice } from './access';
import { accepted, Complaint, notFound, readBody, refused } from './answers';
import type { Cloud } from './cloud';
import { executed, idOf, LISTS, type List, objId } from './panelLists';
import { configChange, EMPTY_BUTTON, MODULE_SETTINGS, newModule, type PanelModule } from './panelModules';
import { type Entry, type ListName, newObjId, newPanel, type Panel } from './panels';

/** The three kinds of record that can have an access rule */
const GOVERNED = ['Contacts', 'Keypads', 'Tags'] as const;
/**
 * All three lists are required, because the PATCH request for titles takes an absent record as one
 * that leaves the rule.
 */
const titles = z.strictObject({
  Contacts: z.array(z.strictObject({ ObjId: objId })),
  Keypads: z.array(z.strictObject({ ObjId: objId })),
  Tags: z.array(z.strictObject({ ObjId: objId })),
});

/**
 * Requests can't add a main module, just as the DELETE route won't remove one.
 */
const newModuleRequest = z.strictObject({
  Type: z.enum(VykModuleType).exclude(['VYK_MODULE_TYPE_UNKNOWN', 'VYK_MODULE_TYPE_MAIN']),
});

/**
 * The objects are strict, so one request carries one kind of change. Position starts at 1, which
 * keeps requests from moving a module to place 0. The schema is built for each module because the
 * permitted config depends on its type.
 */
const moduleChange = ({ Type }: PanelModule) =>
  z.union([
    z.strictObject({ position: z.int().min(1) }),
    z.strictObject({ name: z.string() }),
    z.strictObject({ config: configChange(Type) }),
  ]);

/**
 * Ids are compared as text, because those from a path are strings while others can be numbers: "5"
 * finds 5.
 */
const find = (entries: Entry[], id: string | number) => entries.find((entry) => String(idOf(entry)) === String(id));

/** Everything that a record refers to must exist: the app may still show the lists of another gateway. */
const refersToUnknown = ({ lists }: Panel, { RuleId, Contacts = [], Timeslices = [] }: Entry) =>
  [{ RuleId }, ...Contacts].some((user) => user.RuleId && !find(lists.Rules, user.RuleId)) ||
  Contacts.some(({ ContactId }) => !find(lists.Contacts, ContactId)) ||
  Timeslices.some(({ Id }) => !find(lists.Timeslices, Id));

/**
 * Just time slices and rules are protected from deletion while they are in use. References to
 * other records are cleared by dropRemoved instead.
 */
const isInUse = ({ lists }: Panel, name: ListName, id?: number) => {
  if (name === 'Timeslices') return lists.Rules.some(({ Timeslices }) => Timeslices?.some(({ Id }) => Id === id));
  if (name !== 'Rules') return false;
  // A contact in a unit's call list has a RuleId of its own, apart from the one in the contact's
  // record, so both places are searched.
  const callLists = lists.Units.flatMap(({ Contacts = [] }) => Contacts);
  return [...callLists, ...GOVERNED.flatMap((kind) => lists[kind])].some(({ RuleId }) => RuleId === id);
};

/** Removes deleted contacts from the call lists, and deleted units from the buttons. */
const dropRemoved = ({ lists, modules }: Panel) => {
  for (const unit of lists.Units) {
    unit.Contacts = unit.Contacts?.filter(({ ContactId }) => find(lists.Contacts, ContactId));
  }
  for (const { Config } of modules) {
    // A removed unit is replaced, not cut out, so that the other buttons keep their places: [7, 9]
    // without unit 7 becomes [EMPTY_BUTTON, 9].
    Config.Buttons = Config.Buttons?.map((unitId) => (find(lists.Units, unitId) ? unitId : EMPTY_BUTTON));
  }
};

/** A record as the cloud sends it, with the current data of the records that it refers to */
const shown = ({ lists }: Panel, name: ListName, entry: Entry) => {
  // The names and time slices are looked up at each request and put into a new object. The stored
  // record keeps just the ids, so a renamed rule shows its new name everywhere at the next read.
  switch (name) {
    case 'DtmfTones':
      // An entry's own Fixed wins over this default because it is spread later.
      return { Fixed: false, ...entry };
    case 'Keypads':
    case 'Tags':
      return { ...entry, RuleName: entry.RuleId && find(lists.Rules, entry.RuleId)?.Name };
    case 'Rules':
      return { ...entry, Timeslices: entry.Timeslices?.map(({ Id }) => find(lists.Timeslices, Id)) };
    default:
      return entry;
  }
};

const isMain = ({ Type }: PanelModule) => Type === VykModuleType.VYK_MODULE_TYPE_MAIN;

/** The routes below the path of one gateway */
const panelRoutes = (cloud: Cloud) => {
  const app = new Hono<{ Variables: { gateway: Device; panel: Panel } }>();

  // Must be registered before the routes, since Hono runs handlers in the order of registration
  // and the routes read what is set here. An unknown gateway, one of another model and one that
  // the sender may not use all get the same answer.
  app.use(async (context, proceed) => {
    const gateway = cloud.devices.find(({ id }) => id === Number(context.req.param('gatewayId')));
    const isPanel = gateway?.modelId === GatewayModelID.VYKAC || gateway?.modelId === GatewayModelID.VYKAC_US;
    // Final users may only read.
    const may = context.req.method === 'GET' ? usesDevice : managesDevice;
    if (!isPanel || !may(cloud, context.var.account, gateway)) return notFound();
    // The panel is created at the first permitted request and then kept, so that later requests
    // work on the same one.
    const panel = cloud.panels.get(gateway.id) ?? newPanel(cloud.clock);
    cloud.panels.set(gateway.id, panel);
    context.set('gateway', gateway);
    context.set('panel', panel);
    return proceed();
  });

  /** The gateway only gets the change with the next programming. */
  const changed = ({ programming }: Panel, data?: unknown) => {
    // Handlers call this after altering the panel, so a request that was refused notes no change.
    programming.noteChange();
    return accepted(data);
  };

  // Modules and actions

  const moduleNamed = ({ modules }: Panel, moduleId: string) => modules.find(({ Id }) => Id === Number(moduleId));

  // The position is not stored but is the index in the array. The firmware versions belong to the
  // gateway and are shown on the main module alone; spreading false adds nothing.
  app.get('/modules', ({ var: { gateway, panel } }) =>
    accepted(
      panel.modules.map((module, Position) => ({
        ...module,
        Position,
        ...(isMain(module) && { FWVersion: gateway.firmwareVersion, FWVersionLTE: gateway.lteFirmwareVersion }),
      })),
    ),
  );
  app.post('/modules', async (context) => {
    const { panel } = context.var;
    const { Type } = await readBody(context, newModuleRequest);
    // One more than the highest id in use, so 1, 2 and 5 give 6 without a clash. This needs at
    // least one module, as Math.max without arguments is -Infinity.
    const Id = Math.max(...panel.modules.map((module) => module.Id)) + 1;
    panel.modules.push(newModule(Id, Type));
    return changed(panel, { Id });
  });
  app.patch('/modules/:id', async (context) => {
    const { panel } = context.var;
    const module = moduleNamed(panel, context.req.param('id'));
    if (!module) return notFound();
    const change = await readBody(context, moduleChange(module));
    if ('name' in change) module.Name = change.name;
    // Merged into the held settings: those that are not sent keep their values, unlike the fields
    // of a list record.
    if ('config' in change) Object.assign(module.Config, change.config);
    if ('position' in change) {
      // The module is taken out first, so the position counts in the list without it: moving A to
      // 2 in [M, A, B] goes through [M, B] to [M, B, A]. A position past the end puts it last.
      removeFrom(panel.modules, (held) => held === module);
      panel.modules.splice(change.position, 0, module);
    }
    return changed(panel, executed());
  });
  app.delete('/modules/:id', ({ req, var: { panel } }) => {
    const module = moduleNamed(panel, req.param('id'));
    if (!module) return notFound();
    if (isMain(module)) throw new Complaint('The main module was to be removed');
    removeFrom(panel.modules, (held) => held === module);
    return changed(panel, executed());
  });
  app.get('/actions', ({ var: { panel } }) => accepted(panel.actions));

  // The tag reader, and the programming of the gateway

  app.post('/tags/acquire/start', async (context) => {
    const { Timeout } = await readBody(context, z.strictObject({ Timeout: z.int().positive() }));
    const { gateway, panel } = context.var;
    const hasReader = panel.modules.some(({ Type }) => Type === VykModuleType.VYK_MODULE_TYPE_VYKRFID);
    if (!gateway.isOnline || !hasReader)
      return refused(ResponseCodes.RESP_CODE_FIELD_NO_REPLY, 'no reply from the reader');
    // The answer waits for the reader, so this request stays open until read settles. The stop
    // route acts on the same reader through a request of its own.
    return accepted({ ...(await panel.reader.read(Timeout)), Timeout });
  });
  app.post('/tags/acquire/stop', ({ var: { panel } }) => {
    panel.reader.stop();
    return accepted(executed());
  });

  // Without a third argument this describes the active programming, and when there is none the
  // answer has no data.
  const task = (panel: Panel, gateway: Device, found = panel.programming.active()) =>
    accepted(found && { ...panel.programming.describe(found), DeviceId: gateway.id, Keycode: gateway.keycode });

  app.post('/writeconfig', async (context) => {
    await readBody(context, z.strictObject({}));
    const { account, gateway, panel } = context.var;
    if (!gateway.isOnline) return refused(ResponseCodes.RESP_CODE_FIELD_NO_REPLY, 'no reply from the gateway');
    // This route starts no second programming while one is active; it has to end or be aborted
    // first.
    if (panel.programming.active()) return refused(ResponseCodes.RESP_CODE_NOT_ACCEPTABLE, 'already programming');
    panel.programming.start(account.id);
    return accepted();
  });
  app.get('/tasks/active', ({ var: { gateway, panel } }) => task(panel, gateway));
  app.post('/tasks/abort', async (context) => {
    await readBody(context, z.strictObject({}));
    context.var.panel.programming.abort();
    return accepted();
  });
  app.get('/tasks/:id', ({ req, var: { gateway, panel } }) => {
    const found = panel.programming.find(req.param('id'));
    // Tested before the call, because passing undefined to task would select its default and show
    // the active programming under a wrong id.
    return found ? task(panel, gateway, found) : notFound();
  });
  app.get('/changes', ({ var: { panel } }) => accepted({ Changes: panel.programming.hasChanges() }));

  // The records that have an access rule

  app.get('/acrules/:id/titles', ({ req, var: { panel } }) =>
    accepted(
      Object.fromEntries(
        GOVERNED.map((kind) => [
          kind,
          panel.lists[kind].filter(({ RuleId }) => RuleId === Number(req.param('id'))).map(({ ObjId }) => ({ ObjId })),
        ]),
      ),
    ),
  );
  app.patch('/acrules/:id/titles', async (context) => {
    const { panel } = context.var;
    const rule = find(panel.lists.Rules, context.req.param('id'));
    const members = await readBody(context, titles);
    // Everything is checked before the first record changes, so an unknown id leaves all
    // memberships as they were.
    const isKnown = GOVERNED.every((kind) => members[kind].every(({ ObjId }) => find(panel.lists[kind], ObjId)));
    if (!rule || !isKnown) return notFound();
    // The request gives the complete membership. Take rule 5 with tag A in it and tag B in rule 7:
    // if only B is sent, B moves to rule 5 and A is left without a rule. Records that are not sent
    // and follow another rule stay as they are.
    for (const kind of GOVERNED) {
      for (const entry of panel.lists[kind]) {
        if (find(members[kind], entry.ObjId ?? '')) entry.RuleId = rule.Id;
        else if (entry.RuleId === rule.Id) delete entry.RuleId;
      }
    }
    return changed(panel, executed());
  });

  // The lists, which all have the same routes

  const refusal = (panel: Panel, { name, unique }: List, entry: Entry, held?: Entry) => {
    // Returns the answer to send, or undefined when the entry may be stored. A PATCH passes the
    // held record, which is left out of the comparison so that it can keep its own values. Empty
    // strings don't clash, and only the first clash is reported.
    if (refersToUnknown(panel, entry)) return notFound();
    const others = panel.lists[name].filter((other) => other !== held);
    const clash = Object.keys(unique).find(
      (field) => entry[field] !== '' && others.some((other) => other[field] === entry[field]),
    );
    return clash && refused(ResponseCodes.RESP_CODE_FILES_DUPLICATED_NAME, unique[clash]);
  };

  for (const [path, list] of Object.entries(LISTS)) {
    const { name, record, added } = list;

    app.get(`/${path}`, ({ var: { panel } }) => {
      const entries = panel.lists[name];
      return accepted({
        Counters: { Current: entries.length, Max: panel.places[name] },
        Paging: { PageNumber: 1, PageSize: entries.length, TotalCount: entries.length, TotalPages: 1 },
        [name]: entries.map((entry) => shown(panel, name, entry)),
      });
    });
    app.post(`/${path}`, async (context) => {
      const { panel } = context.var;
      const entries = panel.lists[name];
      const sent = (await readBody(context, record)) as Entry;
      // Nothing is awaited from here to the push, so no other request can take the last place or
      // the same unique value in between.
      if (entries.length >= panel.places[name])
        return refused(ResponseCodes.RESP_CODE_FIELD_BU_ERROR_MEMORY_FULL, 'memory full');
      const isNumbered = name === 'Timeslices' || name === 'Rules';
      // Time slices and rules are numbered by the cloud, and records of the other lists get an
      // ObjId. The id is set before added builds its answer from the entry.
      const entry = { ...(isNumbered ? { Id: cloud.newId() } : { ObjId: newObjId() }), ...sent };
      const refusedEntry = refusal(panel, list, entry);
      if (refusedEntry) return refusedEntry;
      entries.push(entry);
      return changed(panel, added?.(entry));
    });
    app.patch(`/${path}/:id`, async (context) => {
      const { panel } = context.var;
      const entries = panel.lists[name];
      const held = find(entries, context.req.param('id'));
      if (!held) return notFound();
      if (held.Fixed) throw new Complaint(`${held.Description} cannot be changed`);
      // Fields that are not sent are cleared: this is how the app removes the end of an entry's validity.
      const { ObjId, Id } = held;
      // The id is carried over from the held record, so references from other records remain
      // valid.
      const entry = { ...(ObjId ? { ObjId } : { Id }), ...((await readBody(context, record)) as Entry) };
      const refusedEntry = refusal(panel, list, entry, held);
      if (refusedEntry) return refusedEntry;
      // Replaces the record in its place, which keeps the order of the list.
      entries.splice(entries.indexOf(held), 1, entry);
      return changed(panel, executed());
    });
    app.delete(`/${path}/:id`, ({ req, var: { panel } }) => {
      const held = find(panel.lists[name], req.param('id'));
      if (!held) return notFound();
      if (held.Fixed) throw new Complaint(`${held.Description} cannot be removed`);
      if (isInUse(panel, name, held.Id)) return refused(ResponseCodes.RESP_CODE_NOT_ALLOWED, 'VYKA_RULE_USED');
      removeFrom(panel.lists[name], (entry) => entry === held);
      // Has to follow the removal, since it keeps every reference that can still be found.
      dropRemoved(panel);
      return changed(panel, executed());
    });
  }

  // The pattern must name keys of LISTS, or taking the name from the lookup would throw.
  app.get('/:path{units|contacts|acrules}/:id', ({ req, var: { panel } }) => {
    const { name } = LISTS[req.param('path')];
    const entry = find(panel.lists[name], req.param('id'));
    return entry ? accepted(shown(panel, name, entry)) : notFound();
  });
  // Rules and time slices, the lists that isInUse protects, are not in this pattern, so clearing
  // the references afterwards is enough. splice empties the array in place.
  app.delete('/:path{units|contacts|keypads|tags}', ({ req, var: { panel } }) => {
    panel.lists[LISTS[req.param('path')].name].splice(0);
    dropRemoved(panel);
    return changed(panel, executed());
  });
  return app;
};

/**
 * The module settings are the same for all gateways. A gateway's id consists of digits, so
 * "modules" is not taken for one.
 */
export const accessControlRoutes = (cloud: Cloud) =>
  new Hono()
    .get('/v1/vyka/modules/config', () => accepted(MODULE_SETTINGS))
    .route('/v1/vyka/:gatewayId{[0-9]+}', panelRoutes(cloud));
