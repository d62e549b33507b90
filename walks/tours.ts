/** A tap on a text, an icon or an installation, whose devices count as offline until their status arrives. */
export type Step = string | { icon: string } | { installation: string };

/** `from` leads from the home tab to a screen. Each of the `ways` starts there. */
type Tour = { name: string; isOnKey?: boolean; from: Step[]; ways: Step[][] };

/**
 * The first step of every tour below except those for the profile and the firmware. An
 * `installation` step normally follows it. The tour on the KEY names "Schmitz Farm" as a plain
 * text instead, so that step does not go by the status of its devices.
 */
const INSTALLATIONS = 'BOTTOM_TAB_BAR.INSTALLATIONS';
/**
 * An object, because a plain string is a tap on a text. It stands at the start of a way, where it
 * opens the menu of the tour's screen, and also in the middle, as after "VYKAC", where it belongs
 * to the screen reached by then. The tours share this one object, so whoever walks them must not
 * change a step.
 */
const MORE = { icon: 'more' };
/**
 * Leads straight from the home tab to the profile, so that tour needs no tab first.
 */
const PROFILE = { icon: 'profile' };
/**
 * Repeated in both ways that use it, because each way starts again at the screen of the panel and
 * not where the one before it ended.
 */
const MODULES = 'VYKA.CONFIG_MODULE.MANAGE_MODULE';

/**
 * `SHARE` becomes `GATEWAY_DETAILS.MANAGEMENT_CARDS.SHARE`. The parameter is any string, so the
 * compiler does not notice a misspelt card. `readIn` throws for a key of this form that has no
 * text.
 */
const ofGateway = (card: string) => `GATEWAY_DETAILS.MANAGEMENT_CARDS.${card}`;
/**
 * Serves the tours of the automation, of the board with inputs and outputs, and of the automation
 * on the KEY. The order of the ways matters for `CONFIGURATION_PARAMETERS`: the first way of a
 * tour that opens it also taps `GLOBAL.DONT_SHOW_AGAIN`, and the later ones rely on that and go on
 * directly, as "Motion" before "System" does. Whoever moves or removes such a first way has to
 * move that tap to the new first one.
 */
const ofAutomation = (card: string) => `AUTOMATION_SETUP_AND_CONFIG.${card}`;

/** The lists of the entry panel "Main entrance", each with one of its entries */
export const PANEL_LISTS = [
  ['VYKA.CONFIG_MODULE.TONE_DTMF', 'Car park'],
  ['VYKA.CONFIG_MODULE.KEYBOARD_CODE', 'Painter'],
  ['VYKA.CONFIG_MODULE.MANAGE_CARD', 'Anna Weber'],
  ['VYKA.CONTACT_MANAGEMENT.ADDRESS_BOOK', 'Caretaker'],
  ['VYKA.CONTACT_MANAGEMENT.UNIT_MANAGMENT', 'Weber'],
  ['VYKA.MANAGEMENT_PLANNING.ACCESS_RULES', 'Staff'],
  ['VYKA.MANAGEMENT_PLANNING.TIMESLOT', 'Working hours'],
  ['VYKA.MANAGEMENT_PLANNING.SPECIAL_PERIODS', 'Christmas'],
];

/** The screens that show data from the cloud. The tours change nothing. */
export const TOURS: Tour[] = [
  {
    name: 'a gateway',
    from: [INSTALLATIONS, { installation: 'Autohaus Keller' }, 'Office gateway'],
    ways: [
      [ofGateway('ANAGRAPHIC')],
      [ofGateway('SHARE'), 'SHARE_DEVICE.ITEM_TWO', 'Otto Brandt', 'FINAL_USER_DETAIL.BUTTON_ONE'],
      [ofGateway('DEVICES')],
    ],
  },
  {
    name: 'an automation',
    from: [INSTALLATIONS, { installation: 'Villa Brandt' }, 'Front gate'],
    ways: [
      [MORE, 'EDIT_DEVICE.SHOW_DATA'],
      [ofAutomation('COMMANDS')],
      [ofAutomation('CONFIGURATION_PARAMETERS'), 'GLOBAL.DONT_SHOW_AGAIN', 'Motion'],
      [ofAutomation('CONFIGURATION_PARAMETERS'), 'System'],
      [ofAutomation('SECURITY_STATUS')],
      [ofAutomation('ERROR_LIST')],
      [ofAutomation('CLOUD_OPERATIONS_STATUS')],
      [ofAutomation('TRANSMITTERS_KEYPADS_TRANSPONDER'), 'Neighbours'],
      [ofAutomation('TRANSMITTERS_KEYPADS_TRANSPONDER'), MORE, 'GLOBAL.IMPORT_BU_LIST'],
      [ofAutomation('BACKUP'), 'GLOBAL.DONT_SHOW_AGAIN', 'GLOBAL.SHOW_BACKUP', 'After the installation'],
      [ofAutomation('TIMER'), 'TIMER.TIMINGS', 'Open'],
      [ofAutomation('TIMER'), 'TIMER.SPECIAL_DAYS_CONFIGURATION'],
    ],
  },
  {
    name: 'a board with inputs and outputs',
    from: [INSTALLATIONS, { installation: 'Autohaus Keller' }, 'Yard control'],
    ways: [
      [ofAutomation('COMMANDS')],
      [ofAutomation('CONFIGURATION_PARAMETERS'), 'GLOBAL.DONT_SHOW_AGAIN', 'Inputs', 'Input 2'],
      [ofAutomation('CONFIGURATION_PARAMETERS'), 'Outputs', 'Output 1'],
      [ofAutomation('CONFIGURATION_PARAMETERS'), 'Bus selectors'],
    ],
  },
  {
    name: 'an automation on the KEY',
    isOnKey: true,
    from: [INSTALLATIONS, 'Schmitz Farm', 'Barn gate', 'AUTOMATION_READ_ONLY_DRAWER.CONNECT'],
    ways: [
      [MORE, 'EDIT_DEVICE.SHOW_DATA'],
      [ofAutomation('COMMANDS')],
      [ofAutomation('CONFIGURATION_PARAMETERS'), 'GLOBAL.DONT_SHOW_AGAIN', 'Motion'],
      [ofAutomation('SECURITY_STATUS')],
      [ofAutomation('ERROR_LIST')],
      [ofAutomation('TRANSMITTERS_KEYPADS_TRANSPONDER')],
      [ofAutomation('TIMER'), 'TIMER.TIMINGS'],
    ],
  },
  {
    name: 'an installation',
    from: [INSTALLATIONS, { installation: 'Villa Brandt' }],
    ways: [
      [MORE, 'GLOBAL.SCENARIOS', 'Good night'],
      ['INSTALLATION_DETAILS_REQUEST_STATUS.TECHNICIAN_PENDING', 'TICKET_DETAIL.LINK_CLOSED_INSTALLATOR'],
    ],
  },
  {
    name: 'an entry panel',
    from: [INSTALLATIONS, { installation: 'Residenz am Park' }, 'Main entrance'],
    ways: [[MODULES, 'VYK8C'], [MODULES, 'VYKAC', MORE, 'VYKA_MODULE_CONFIGURATION.SETTINGS'], ...PANEL_LISTS],
  },
  {
    name: 'the profile',
    from: [PROFILE],
    ways: [
      ['USER_PROFILE_HOME.USER_PROFILE'],
      ['USER_PROFILE_HOME.NOTIFICATIONS_AND_PERMISSIONS'],
      ['USER_PROFILE_HOME.ADDRESS_BOOK', 'Greta Hahn'],
      ['USER_PROFILE_HOME.TEMPLATES', 'Sliding gates, quiet'],
      ['HOME.DASHBOARD_CARD.ANSWERED_TICKETS', 'Villa Brandt'],
    ],
  },
  {
    name: 'the firmware',
    from: ['BOTTOM_TAB_BAR.QIRO_HUB', 'QIRO_HUB.FIRMWARE'],
    ways: [
      [
        'FIRMWARE_UPGRADE.BUTTON',
        'FIRMWARE_UPGRADE.DEVICES.AUTOMATIONS',
        'DEVICES.SLIDING_GATE',
        'Control board SLG24',
      ],
      ['FIRMWARE_UPGRADE.DEVICES.GATEWAYS'],
    ],
  },
];
