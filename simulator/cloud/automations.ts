/*
 * Answers requests about boards behind gateways and about virtual automations that switch a
 * gateway's terminals. The two groups have separate paths and find their device differently. The
 * board routes take it from `var.automation`, which must be set before they run, while the
 * terminal routes look it up themselves through `virtualAutomation`. Both work on the objects held
 * in the cloud and leave the actual work to the board and terminal helpers. Many refusals here
 * keep the status 200, so a client has to look at the body to tell whether a request succeeded.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { readSettings, writeSetting } from '../boardSettings';
import {
  carryOut,
  commandsOf,
  errorsList,
  featuresOf,
  generalState,
  isIO,
  PASSWORD_DIGITS,
  renameSafetyInput,
  safetyInputsOf,
  search,
} from '../boards';
import type { Board, Device } from '../equipment';
import { switchTerminal, terminalCommands } from '../terminals';
import { sayIn } from '../texts';
import { SafetyInputsCategoriesList } from '../wire/automations';
import { BVQDefines } from '../wire/boardLibrary';
import { ResponseCodes } from '../wire/codes';
import { isWithin, managesDevice, needsBoard, usesDevice } from './access';
import { accepted, deviceNotFound, inLanguage, optionalText, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';

const { CommandResult, StateCategoryId } = BVQDefines;

/**
 * One request can rename inputs of several categories. A position counts from 0 within its
 * category.
 */
const renaming = z.strictObject({
  SafetyInputsCategories: z.array(
    z.strictObject({
      Category: z.enum(SafetyInputsCategoriesList),
      SafetyInputs: z.array(z.strictObject({ Name: z.string(), Position: z.int().min(0) })),
    }),
  ),
});

/**
 * At least one setting is required, because an empty list would otherwise be answered as a
 * success.
 */
const settingValues = z.strictObject({
  Settings: z.array(z.strictObject({ Id: z.int(), Value: z.int() })).min(1),
});

/**
 * The pattern is anchored at both ends, so signs, spaces and the empty text do not match. Where an
 * empty text is allowed, the schema has to add it.
 */
const passwordText = z.string().regex(new RegExp(`^\\d{1,${PASSWORD_DIGITS}}$`));

/**
 * InputId and OutputId choose the terminal, and the other values replace what it holds. The labels
 * must be present but may be null, which `optionalText` turns into an empty text.
 */
const terminalChange = z.strictObject({
  InputId: z.int(),
  OutputId: z.int(),
  CommandType: z.int().min(0).max(3),
  CommandDuration: z.int().min(0).max(240),
  CommandLabelActivate: optionalText,
  CommandLabelDeactivate: optionalText,
  CommandLabelTimed: optionalText,
  StateActive: z.int().min(0).max(1),
  StateLabelActive: optionalText,
  StateLabelInactive: optionalText,
});

/** The board compares passwords as numbers, so leading zeros do not count. */
const isPassword = ({ password }: Board, text = '') =>
  password === undefined || (text !== '' && Number(text) === password);

/**
 * Gives undefined for a category other than these three, and the route turns that into a refusal.
 */
export const readState = (board: Board, category: number): object | undefined => {
  if (category === StateCategoryId.GENERAL) return generalState(board);
  if (category === StateCategoryId.ERRORS_LIST) return { ErrorsList: errorsList(board) };
  if (category === StateCategoryId.SAFETY_INPUTS) return { SafetyInputsCategories: safetyInputsOf(board) };
  return undefined;
};

/** The routes for the boards behind gateways, and for the virtual automations that use a gateway's terminals */
export const automationRoutes = (cloud: Cloud) => {
  const { clock, commandsReceived, devices } = cloud;

  // Describes both kinds of device. One without a board has an undefined BvqAddress, which goes
  // out as null. RootId is the first device without a parent for which `isWithin` holds, or null
  // if there is none.
  const infoOf = (device: Device) => ({
    Id: device.id,
    Name: device.name,
    Description: device.description,
    IconName: device.iconName ?? '',
    ModelId: device.modelId,
    FwVersion: device.firmwareVersion,
    BvqAddress: device.board?.bvqAddress,
    SiteId: device.siteId,
    ParentId: device.parentId ?? null,
    RootId: devices.find(({ id, parentId }) => parentId === undefined && isWithin(devices, device, id))?.id ?? null,
    RemotesMax: 5,
  });

  /** The virtual automation in the path with its terminals, if the sender is allowed to make the request */
  const virtualAutomation = ({ req, var: { account } }: Context, may = usesDevice) => {
    // An unknown id, a device without terminals and a missing right all end in undefined, so the
    // sender cannot tell them apart. Reading and switching need `usesDevice`; changing a terminal
    // passes the stricter-purposed `managesDevice` instead.
    const device = devices.find(({ id }) => id === Number(req.param('automationId')));
    // The spread copies the device so that its type has terminals for certain. The copy is
    // shallow: the terminals are still the stored ones, so changes to them last, but a value set
    // on the copy itself would be lost.
    return device?.terminals && may(cloud, account, device) ? { ...device, terminals: device.terminals } : undefined;
  };
  // A function rather than a constant, because the body of a Response can be read only once and
  // each request needs its own.
  const notSupported = () => refused(ResponseCodes.RESP_CODE_FIELD_CMD_NOT_SUPPORTED, 'command not supported');

  const boards = new Hono()
    .get('/info', ({ var: { automation } }) => accepted(infoOf(automation)))
    .get('/features', ({ var: { automation } }) => accepted({ Features: featuresOf(automation.board) }))
    .get('/commands', (context) => {
      const { language } = readQuery(context, inLanguage);
      return accepted({ Language: language, ...commandsOf(context.var.automation.board, sayIn(language)) });
    })
    .post('/commands/:command{[0-9]+}', needsBoard, ({ req, var: { automation } }) => {
      const command = Number(req.param('command'));
      // Recorded before it is carried out, so the record also contains commands that the board
      // does not support.
      commandsReceived.push(command);
      return carryOut(clock, automation.board, command) ? accepted({ CommandId: command }) : notSupported();
    })
    .get('/states/:category{[0-9]+}', needsBoard, ({ req, var: { automation } }) => {
      const category = Number(req.param('category'));
      const state = readState(automation.board, category);
      return state
        ? accepted({ OperationId: automation.id, CommandId: category, ErrorCode: 0, Data: state })
        : refused(ResponseCodes.RESP_CODE_DATA_NOT_AVAILABLE, 'no such state');
    })
    .post('/discover', needsBoard, ({ var: { automation } }) => {
      if (!isIO(automation.board)) return notSupported();
      // Read before `search` is called, because the answer tells whether this request started the
      // search. If one is already running, the request still succeeds, with Executed false.
      const Executed = !automation.board.isSearching;
      if (Executed) search(clock, automation.board);
      return accepted({ Executed });
    })

    .get('/safetyinputs', needsBoard, ({ var: { automation } }) =>
      accepted({ SafetyInputsCategories: safetyInputsOf(automation.board) }),
    )
    .patch('/safetyinputs', async (context) => {
      const { SafetyInputsCategories } = await readBody(context, renaming);
      // Every rename is tried before the result is judged. With one unknown position among three,
      // the request is refused although the other two renames have been tried as well. An empty
      // list counts as a success.
      const renamed = SafetyInputsCategories.flatMap(({ Category, SafetyInputs }) =>
        SafetyInputs.map(({ Name, Position }) =>
          renameSafetyInput(context.var.automation.board, Category, Position, Name),
        ),
      );
      return renamed.every(Boolean) ? accepted() : refused(ResponseCodes.RESP_CODE_NOT_FOUND, 'no such input');
    })

    .get('/settings', needsBoard, (context) => {
      const { language, category } = readQuery(context, inLanguage.extend({ category: z.string().optional() }));
      const categories = readSettings(context.var.automation.board, sayIn(language));
      // Without a category in the query, all of them are sent. An unknown category gives an empty
      // list, not a refusal.
      return accepted({
        SettingsCategories: categories.filter(({ Category }) => category === undefined || Category === category),
      });
    })
    .patch('/settings', needsBoard, async (context) => {
      const { Settings } = await readBody(context, settingValues);
      // The request as a whole succeeds even if the board refuses a setting, since each setting
      // reports its own result in the order sent. If the second of two is refused, the first has
      // ErrorCode null and the second has RESP_CODE_FIELD_CMD_NOT_EXECUTED.
      return accepted({
        ErrorCode: 0,
        ErrorMessage: '',
        Settings: Settings.map(({ Id, Value }) => {
          const ResponseCode = writeSetting(context.var.automation.board, Id, Value);
          const isRefused = ResponseCode !== CommandResult.OK;
          return { Id, ResponseCode, ErrorCode: isRefused ? ResponseCodes.RESP_CODE_FIELD_CMD_NOT_EXECUTED : null };
        }),
      });
    })

    .post('/password/verify', needsBoard, async (context) => {
      const { Password } = await readBody(context, z.strictObject({ Password: z.string().optional() }));
      const { board } = context.var.automation;
      // A missing password is compared as an empty text, which is valid only if the board has no
      // password. In that case any text is valid.
      return accepted({
        Supported: !isIO(board),
        Enabled: board.password !== undefined,
        Valid: isPassword(board, Password),
      });
    })
    .patch('/password', needsBoard, async (context) => {
      // An empty PasswordOld serves for a board that has no password yet. Leaving out PasswordNew
      // removes the password.
      const { PasswordOld, PasswordNew } = await readBody(
        context,
        z.strictObject({ PasswordOld: passwordText.or(z.literal('')), PasswordNew: passwordText.optional() }),
      );
      const { board } = context.var.automation;
      const Executed = isPassword(board, PasswordOld);
      // Stored as a number to suit the comparison in `isPassword`: 07 is kept as 7, and both 7 and
      // 07 match it later. With a wrong old password nothing changes and Executed is false.
      if (Executed) board.password = PasswordNew === undefined ? undefined : Number(PasswordNew);
      return accepted({ Executed });
    });

  const virtualAutomations = new Hono()
    .get('/info', (context) => {
      const automation = virtualAutomation(context);
      if (!automation) return deviceNotFound();
      // Takes isActive out of each terminal, so this answer does not give the current state.
      const Terminals = automation.terminals.map(({ isActive, ...terminal }) => terminal);
      return accepted({ ...infoOf(automation), Terminals });
    })
    .get('/commands', (context) => {
      const automation = virtualAutomation(context);
      return automation ? accepted({ Commands: terminalCommands(automation.terminals) }) : deviceNotFound();
    })
    .post('/commands/:command{[0-9]+}', (context) => {
      const automation = virtualAutomation(context);
      if (!automation) return deviceNotFound();
      // Checked before the command is recorded, so a command to a device that is offline does not
      // appear in `commandsReceived`.
      if (!automation.isOnline) return refused(ResponseCodes.RESP_CODE_FIELD_NO_REPLY, 'no reply from the gateway');
      const command = Number(context.req.param('command'));
      commandsReceived.push(command);
      return switchTerminal(clock, automation.terminals, command) ? accepted({ CommandId: command }) : notSupported();
    })
    .patch('/terminal', async (context) => {
      const change = await readBody(context, terminalChange);
      // A terminal has no id of its own; only the pair of input and output identifies it.
      const terminal = virtualAutomation(context, managesDevice)?.terminals.find(
        ({ InputId, OutputId }) => InputId === change.InputId && OutputId === change.OutputId,
      );
      if (!terminal) return deviceNotFound();
      // Writes to the stored terminal. The schema does not let isActive through, so changing
      // labels or durations does not switch anything.
      Object.assign(terminal, change);
      return accepted();
    });

  return new Hono()
    .route('/automations/:automationId{[0-9]+}', boards)
    .route('/multiio/:automationId{[0-9]+}', virtualAutomations);
};
