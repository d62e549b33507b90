export type CloudSettings = {
  /** Base URL of the cloud's REST interface; ends in "/api". */
  apiBaseUrl: string;
  /** Base URL of the cloud's web site, whose pages the app opens. */
  webBaseUrl: string;
  /** The part of the cloud's host name that is sent to an access-control gateway; empty in production. */
  serverPrefix: string;
  clientId: string;
  clientSecret: string;
};

/** The fixed values of the token that HYL gateways require. */
type HylTokenSettings = {
  /** Mask of the bits of the 32-bit serial number that stay in place. */
  keptBits: number;
  /** Mask of the bits of each byte that move to another byte. */
  movedBits: number;
  /** For each byte, lowest first, the number of the byte that its moved bits go to. */
  movedTo: [number, number, number, number];
  scrambleKey: number;
  checksumKey: number;
  username: string;
  role: string;
  /** In epoch milliseconds */
  issuedAt: number;
};

export type CloudName = 'prod' | 'test' | 'dev' | 'dev2';

export type Settings = {
  clouds: Record<CloudName, CloudSettings>;
  /** Host of the documents that tell whether a cloud is in maintenance. */
  serviceStatusHost: string;
  /** The maker's public sites and two of their pages; `sparePartsPage` ends in "country=". */
  makerPages: {
    mainSite: string;
    trainingSite: string;
    documentationSite: string;
    appSupportPage: string;
    sparePartsPage: string;
  };
  /** URLs of the four tutorial videos, in the order of `TrainingSection`. */
  tutorialVideos: string[];
  /**
   * URLs of the four manuals, in the order of `ManualsSection`. They are put into the URL of `documentViewer`
   * unencoded, so they must not contain "&".
   */
  manuals: string[];
  documentViewer: string;
  /** The maker's support number for owners. */
  supportPhone: string;
  /** Shown as the recipient of a support request whose technician has no address. */
  placeholderEmail: string;
  /** Eight digits: the factory password of the equipment's own Wi-Fi networks. */
  defaultAccessPointPassword: string;
  hylToken: HylTokenSettings;
  /** In PEM format, for 192.168.9.1. Only the native projects read it: without it, a phone refuses HYL gateways. */
  hylCertificate?: string;
  /** Four digits: the factory password of boards. It only fills a masked field. */
  defaultBoardPassword?: string;
  /** The service that searches for addresses. The clouds "dev" and "dev2" share a key. */
  places: { baseUrl: string; keys: Record<'prod' | 'test' | 'dev', string> };
  /** URL of the simulated world, which replaces the phone and the equipment for a browser. */
  simulatedWorld?: string;
  /** DSN of the crash reporter's project. Without it, nothing is reported. */
  crashReportsDsn?: string;
  /** Key of the analytics project and URL of its service. Without them, no screen view is sent. */
  analytics?: { key: string; host: string };
};
