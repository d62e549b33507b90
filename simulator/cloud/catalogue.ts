/*
 * Serves reference data about devices from fixed tables and translated texts. Handlers that take a
 * query validate it first, derive a text function from its language, and map the table to the
 * field names of the reply. The registry lookup works differently: it searches the current devices
 * and registry of the cloud, and its answer depends on who asks. It therefore needs the account
 * that `cloudRoutes` puts into the context before any route here runs.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { errorTexts, stateTexts } from '../boards';
import { dictionary, type Say, sayIn, type Text } from '../texts';
import { ResponseCodes } from '../wire/codes';
import { CategoryDevice, ConfiguredStates } from '../wire/devices';
import { ownerMeant } from './access';
import { accepted, answerWith, cloudLanguage, inLanguage, numeric, readQuery, refused } from './answers';
import type { Cloud } from './cloud';
import { findModel, MODELS } from './models';
import { findInRegistry } from './registry';

/** The progress of the cloud's configuration of a device */
const CONFIGURATION_STATES: [id: number, text: Text][] = [
  [ConfiguredStates.CONFIGURED_STATE_ADD_DONE, 'ADD_DONE'],
  [ConfiguredStates.CONFIGURED_STATE_ADD_ERROR, 'ADD_ERROR'],
  [2, 'ADD_CONNECTING'],
  [3, 'ADD_READING'],
  [ConfiguredStates.CONFIGURED_STATE_UNCONFIGURED, 'UNCONFIGURED'],
];

/**
 * The second element has two uses in `described`: it is sent untranslated as `Name` and is also
 * the key for the translated `Description`. Changing one changes both.
 */
const SERVICE_ERRORS: [id: number, text: Text][] = [
  [ResponseCodes.RESP_CODE_SERVICE_UNAVAILABLE, 'SERVICE_UNAVAILABLE'],
  [ResponseCodes.RESP_CODE_FIELD_NO_REPLY, 'NO_REPLY'],
  [ResponseCodes.RESP_CODE_FIELD_CMD_NOT_EXECUTED, 'NOT_EXECUTED'],
];

/**
 * Keeps the order of the table. The entry [2, 'ADD_CONNECTING'] becomes Id 2, Name
 * 'ADD_CONNECTING' and a Description in the language of `say`.
 */
const described = (entries: [id: number, text: Text][], say: Say) =>
  entries.map(([Id, text]) => ({ Id, Name: text, Description: say(text) }));

/** The routes for general data about devices: models, states, errors and texts */
export const catalogueRoutes = (cloud: Cloud) =>
  new Hono()
    .get('/device-models/categories', () =>
      accepted({
        Categories: Object.values(CategoryDevice)
          .filter((category) => typeof category === 'number')
          .map((CategoryId) => ({ CategoryId, CategoryName: CategoryDevice[CategoryId] })),
      }),
    )
    .get('/v1/devices/models', (context) => {
      // Only a `size` of '0' is accepted, and the reply then has all models on a single page. The
      // language is checked but does not influence the answer.
      readQuery(context, z.strictObject({ size: z.literal('0'), language: cloudLanguage.or(z.literal('it')) }));
      const { length } = MODELS;
      return answerWith({
        Models: MODELS,
        Paging: { TotalCount: length, TotalPages: 1, PageNumber: 1, PageSize: length },
      });
    })
    .get('/v1/devices/tr/:language{[a-z]{2}-[a-z]{2}}', ({ req }) =>
      answerWith(dictionary(sayIn(req.param('language')))),
    )
    .get('/device-models/model/:modelId{[0-9]+}/configurationstates', (context) => {
      // The query is read before the model is looked up, so a wrong query is noticed for an
      // unknown model too.
      const say = sayIn(readQuery(context, inLanguage).language);
      return findModel(Number(context.req.param('modelId')))
        ? accepted({ ConfigurationStates: described(CONFIGURATION_STATES, say) })
        : refused(ResponseCodes.RESP_CODE_NOT_FOUND, 'model not found');
    })
    .get('/device-models/errorcodes', (context) => {
      const say = sayIn(readQuery(context, inLanguage).language);
      return accepted({
        ErrorCodes: errorTexts(say).map(({ Id, Name, Description }) => ({ ErrorCodeId: Id, Name, Description })),
      });
    })
    .get('/device-models/gateerrors', (context) =>
      accepted({ Errors: errorTexts(sayIn(readQuery(context, inLanguage).language)) }),
    )
    .get('/device-models/gatestates', (context) =>
      accepted({ States: stateTexts(sayIn(readQuery(context, inLanguage).language)) }),
    )
    .get('/device-models/serviceerrors', (context) => {
      // The language goes back in the reply, next to the texts that were translated with it.
      const { language } = readQuery(context, inLanguage);
      return accepted({ Language: language, Items: described(SERVICE_ERRORS, sayIn(language)) });
    })
    .get('/device-models/registry', (context) => {
      // Exactly one of `keycode` and `serial` must be present. With both or neither, the two
      // comparisons give the same result and the refinement fails. `userid` stays optional.
      const { keycode, serial, userid } = readQuery(
        context,
        z
          .strictObject({ keycode: z.string(), serial: z.string(), userid: numeric })
          .partial()
          .refine(
            (query) => (query.keycode === undefined) !== (query.serial === undefined),
            'takes a keycode or a serial',
          ),
      );
      // From here on the answer is given from the point of view of `asker`, which `userid` can
      // influence. `BelongsToMe` below compares with it and not with the account.
      const asker = ownerMeant(cloud, context.var.account, userid);
      if (!asker) return refused(ResponseCodes.RESP_CODE_FORBIDDEN, 'not your customer', 403);
      // Translates a serial into a keycode. Devices come before the registry, so an installed
      // device wins if both have the serial.
      const known = [...cloud.devices, ...cloud.registry].find((device) => device.serial === serial);
      const entry = findInRegistry(cloud, keycode ?? known?.keycode ?? '');
      // An entry without a keycode counts as not found, just like no entry.
      if (!entry?.keycode) return refused(ResponseCodes.RESP_CODE_NOT_FOUND, 'keycode not found');
      // `Id` is the serial read as a hexadecimal number: a serial of '1F' would give 31.
      return accepted({
        Id: Number.parseInt(entry.serial, 16),
        Serial: entry.serial,
        Keycode: entry.keycode,
        ModelId: entry.modelId,
        BoardType: 1,
        HwVersion: '1.0',
        FwVersion: entry.firmwareVersion,
        HasOwner: entry.hasOwner,
        BelongsToMe: entry.ownerId === asker,
        Online: entry.isOnline ? 1 : 0,
      });
    });
