export type CloudSettings = {
  /** Address under which every path of the REST interface lies; it ends in "/api". */
  apiBaseUrl: string;
  /** Address of the cloud's web site, whose pages the app opens. */
  webBaseUrl: string;
  /** Part of the cloud server's host name that an access-control gateway is told; empty in production. */
  serverPrefix: string;
  clientId: string;
  clientSecret: string;
};

/** The fixed values of the token that HYL gateways ask for. */
type HylTokenSettings = {
  /** The bits of the serial number that stay where they are, of 32 */
  keptBits: number;
  /** The bits of each of its bytes that move to another byte, of 8 */
  movedBits: number;
  /** For each byte, lowest first, the place that those bits move to */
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
  /** Where the documents lie that say whether a cloud is in maintenance. */
  serviceStatusHost: string;
  /** The maker's public sites, and two of its pages; that of the spare parts ends in "country=". */
  makerPages: {
    mainSite: string;
    trainingSite: string;
    documentationSite: string;
    appSupportPage: string;
    sparePartsPage: string;
  };
  /** Of the four tutorial videos and the four manuals that installers are shown, in that order. */
  tutorialVideos: string[];
  /** The online viewer gets these as they are, so they hold no "&". */
  manuals: string[];
  documentViewer: string;
  /** The maker's, for owners */
  supportPhone: string;
  /** Shown as the recipient of a support request whose technician has no address. */
  placeholderEmail: string;
  /** Eight digits: the equipment's own Wi-Fi networks have this password until someone changes it. */
  defaultAccessPointPassword: string;
  hylToken: HylTokenSettings;
  /** In PEM form, for 192.168.9.1. Only the native projects read it: without it a phone refuses HYL gateways. */
  hylCertificate?: string;
  /** Four digits: the password that boards leave the factory with. It only fills a masked field. */
  defaultBoardPassword?: string;
  /** The service that finds addresses. Both clouds for development share one key. */
  places: { baseUrl: string; keys: Record<'prod' | 'test' | 'dev', string> };
  /** Address of the world that plays the phone and the equipment for a browser. */
  simulatedWorld?: string;
  /** Project of the crash reporter; without one nothing is reported. */
  crashReportsDsn?: string;
  /** Project of the analytics service and the address it listens at; without them no screen view is sent. */
  analytics?: { key: string; host: string };
};
