/*
 * Tells which firmware is available for a device and plays through an update of it. `partsOf`
 * breaks a device down into parts that know their installed and newest version and how to store a
 * new one. Both update routes rely on it, one to compare versions and the other to pick the part
 * to install. An update is not finished when the request is answered: timers on the simulated
 * clock move the device through its states and install the version at the end.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { Device } from '../equipment';
import { VykModuleType } from '../wire/accessControl';
import { ResponseCodes } from '../wire/codes';
import { CloudFwUpgradeStates, GatewayModelID } from '../wire/devices';
import { FwStage, FwUpdateComponent } from '../wire/firmware';
import { managesDevice, usesDevice } from './access';
import { accepted, notFound, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';
import { catalogue } from './firmwareFiles';

/** A component with a firmware of its own */
type FirmwarePart = {
  /** Undefined for devices that are updated as a whole */
  component?: FwUpdateComponent;
  /**
   * Copied when the list is built, so it does not change after `install`. A later request builds
   * the list anew.
   */
  installed: string;
  /**
   * Without the suffix for tests, which `offered` adds.
   */
  newest: string;
  install: (version: string) => void;
};

/**
 * Also decides which modules can be updated at all: `partsOf` skips the types that are missing
 * here.
 */
const MODULE_COMPONENTS = new Map([
  [VykModuleType.VYK_MODULE_TYPE_VYKDY, FwUpdateComponent.VYKDY],
  [VykModuleType.VYK_MODULE_TYPE_VYKRFID, FwUpdateComponent.VYKRFID],
  [VykModuleType.VYK_MODULE_TYPE_VYKBFVS, FwUpdateComponent.VYKBFVS],
]);

/**
 * The first part always stands for the device itself, because the availability route takes its
 * top-level fields from there.
 */
const partsOf = ({ panels }: Cloud, device: Device): FirmwarePart[] => {
  const { GATEWAY_4G_RADIO, GATEWAY_4G_STANDALONE, VYKAC, VYKAC_US } = GatewayModelID;
  const isPanel = [VYKAC, VYKAC_US].includes(device.modelId);
  const whole = {
    installed: device.firmwareVersion,
    newest: isPanel ? '1.9.7' : '2.5.0',
    // Writes to the stored device, so the new version is visible to every route.
    install: (version: string) => {
      device.firmwareVersion = version;
    },
  };
  const modem = {
    installed: device.lteFirmwareVersion ?? '',
    newest: '11.3.0',
    install: (version: string) => {
      device.lteFirmwareVersion = version;
    },
  };
  if ([GATEWAY_4G_RADIO, GATEWAY_4G_STANDALONE].includes(device.modelId)) {
    return [
      { ...whole, component: FwUpdateComponent.GW4GFW },
      { ...modem, component: FwUpdateComponent.GW4GLTE },
    ];
  }
  // The only case without a component. It matches an update request that names none.
  if (!isPanel) return [whole];
  // A panel without an entry in `panels` has just its own two parts.
  return [
    { ...whole, component: FwUpdateComponent.VYKAC },
    { ...modem, component: FwUpdateComponent.VYKACLTE },
    ...(panels.get(device.id)?.modules ?? [])
      .filter(({ Type }) => MODULE_COMPONENTS.has(Type))
      .map((module) => ({
        component: MODULE_COMPONENTS.get(module.Type),
        installed: module.FWVersion,
        newest: '1.2.1',
        // Changes the module within the panel, not a copy.
        install: (version: string) => {
          module.FWVersion = version;
        },
      })),
  ];
};

const {
  CLOUD_FW_UPGRADE_STATE_READY: READY,
  CLOUD_FW_UPGRADE_STATE_STARTED: STARTED,
  CLOUD_FW_UPGRADE_STATE_UPDATING: UPDATING,
  CLOUD_FW_UPGRADE_STATE_FAILED_TIMEOUT: FAILED,
} = CloudFwUpgradeStates;

const updateQuery = z.strictObject({ stage: z.enum(FwStage) });

/** The routes for the firmware catalogue, and for updates that the cloud itself carries out */
export const firmwareRoutes = (cloud: Cloud) => {
  const { clock, devices } = cloud;

  const deviceNamed = ({ req, var: { account } }: Context, may = managesDevice) =>
    devices.find((device) => device.id === Number(req.param('deviceId')) && may(cloud, account, device));

  // For the test stage 2.5.0 becomes 2.5.0b1.
  const offered = ({ newest }: FirmwarePart, stage: FwStage) => (stage === FwStage.TEST ? `${newest}b1` : newest);

  return new Hono()
    .get('/firmwares', (context) => {
      const { test } = readQuery(context, z.strictObject({ test: z.literal('true').optional() }));
      // The origin of the request becomes the host of the file addresses, so files are fetched
      // from where the catalogue came from.
      return accepted(catalogue(new URL(context.req.url).origin, test === 'true'));
    })
    .get('/v1/devices/:deviceId{[0-9]+}/updates', (context) => {
      const { stage } = readQuery(context, updateQuery);
      const device = deviceNamed(context, usesDevice);
      if (!device) return notFound();
      const parts = partsOf(cloud, device);
      const availability = (part: FirmwarePart) => {
        const AvailableFWVersion = offered(part, stage);
        // Any difference counts, not only a newer version. A device with 2.5.0b1 is offered 2.5.0
        // outside the test stage.
        const AvailableUpdate = AvailableFWVersion !== part.installed;
        return {
          AvailableUpdate,
          CanBeUpdated: AvailableUpdate && device.isOnline,
          AvailableFWVersion,
          DeviceFWVersion: part.installed,
        };
      };
      // `Versions` is left out for devices that are updated as a whole.
      return accepted({
        ...availability(parts[0]),
        ...(parts[0].component && {
          Versions: parts.map((part) => ({ Description: part.component, ...availability(part) })),
        }),
      });
    })
    .post('/v1/devices/:deviceId{[0-9]+}/updates', async (context) => {
      const { stage } = readQuery(context, updateQuery);
      // The body is optional. Hono caches the text, so `readBody` can read it again after this
      // test.
      const { Component } = (await context.req.text())
        ? await readBody(context, z.strictObject({ Component: z.enum(FwUpdateComponent) }))
        : {};
      const device = deviceNamed(context);
      // Both sides may be undefined, which selects a device updated as a whole. A device with
      // components gets a 404 if the request names none, and so does a plain device if it names
      // one.
      const part = device && partsOf(cloud, device).find(({ component }) => component === Component);
      if (!part) return notFound();
      if (!device.isOnline) return refused(ResponseCodes.RESP_CODE_FIELD_NO_REPLY, 'no reply from the device');
      // The state belongs to the device and not to the part, so one running update blocks all its
      // components.
      if (device.firmwareUpdate === STARTED || device.firmwareUpdate === UPDATING) {
        return refused(ResponseCodes.RESP_CODE_NOT_ACCEPTABLE, 'already updating');
      }

      // Set before the answer, so a second request straight after this one is refused. The state
      // is STARTED at first, UPDATING after 5 seconds, and READY or FAILED after 30.
      device.firmwareUpdate = STARTED;
      clock.after(5000, () => {
        device.firmwareUpdate = UPDATING;
      });
      // The update fails if the device goes offline meanwhile.
      clock.after(30_000, () => {
        // Only the moment at 30 seconds counts. A device that was offline in between but is back
        // by then still succeeds. After a failure the old version stays, and a new update can be
        // started.
        device.firmwareUpdate = device.isOnline ? READY : FAILED;
        if (device.isOnline) part.install(offered(part, stage));
      });
      return accepted({ Status: STARTED });
    });
};
