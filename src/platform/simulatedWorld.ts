/*
 * Builds the complete settings of an app from the address of one simulated world. Every URL is
 * that address plus a path, and the clouds differ only in their name within it. The remaining
 * values are fixed, so the same address gives equal settings each time.
 */
import type { CloudName, CloudSettings, Settings } from './settings.types';

/**
 * For the name `test` the paths are `/cloud/test/api` and `/cloud/test/web`, and the prefix is
 * `test`; for `prod` the prefix is empty. The paths begin with a slash, so `world` should not end
 * in one.
 */
const cloud = (world: string, name: CloudName): CloudSettings => ({
  apiBaseUrl: `${world}/cloud/${name}/api`,
  webBaseUrl: `${world}/cloud/${name}/web`,
  serverPrefix: name === 'prod' ? '' : name,
  clientId: 'simulated-client',
  clientSecret: 'simulated-secret',
});

/**
 * Filled up with zeros to 39 characters: the key for `prod` has 25 of its own and gets 14 zeros,
 * the one for `dev` has 24 and gets 15.
 */
const placesKey = (name: CloudName) => `simulated-places-key-${name}`.padEnd(39, '0');

/** The settings of an app that talks to the simulated world at this address. */
export const simulatedWorldSettings = (world: string): Settings => ({
  simulatedWorld: world,
  serviceStatusHost: world,
  makerPages: {
    mainSite: `${world}/maker`,
    trainingSite: `${world}/maker/training`,
    documentationSite: `${world}/maker/docs`,
    appSupportPage: `${world}/maker/app-support`,
    sparePartsPage: `${world}/maker/spare-parts?country=`,
  },
  tutorialVideos: ['showroom', 'wifi-gateway', 'qiro-key', 'remote-control'].map(
    (name) => `${world}/maker/${name}.mp4`,
  ),
  manuals: ['dwax', 'wifi-gateway', 'hyl', 'qiro-key'].map((name) => `${world}/maker/${name}.pdf?inline=${name}.pdf`),
  documentViewer: `${world}/maker/viewer`,
  supportPhone: '+4922155500',
  placeholderEmail: 'technician@example.com',
  defaultAccessPointPassword: '12345678',
  hylToken: {
    keptBits: 0xf0f0f0f0,
    movedBits: 0x0f,
    movedTo: [2, 0, 3, 1],
    scrambleKey: 0x9e3779b9,
    checksumKey: 0x5c,
    username: 'simulated-user',
    role: 'simulated-role',
    issuedAt: 1_700_000_000_000,
  },
  places: {
    baseUrl: `${world}/places`,
    keys: { prod: placesKey('prod'), test: placesKey('test'), dev: placesKey('dev') },
  },
  clouds: {
    prod: cloud(world, 'prod'),
    test: cloud(world, 'test'),
    dev: cloud(world, 'dev'),
    dev2: cloud(world, 'dev2'),
  },
});
