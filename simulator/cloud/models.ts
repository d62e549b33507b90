/*
 * Builds the catalogue of device models, from gateways to automations and input/output boards, and
 * looks models up by number. Gateways and input/output boards are written out one by one, while
 * automations are generated from `PRODUCTS`, one model for each board of a product. The `model`
 * helper gives them a common form, and `MODELS` joins and sorts them once when the module loads.
 * `findModel` reads from that array, and `boardOfModel` uses the result to create a board.
 */
import { createBoard } from '../boards';
import type { Board } from '../equipment';
import type { Text } from '../texts';
import { BVQDefines, CombinedBoardIdEnum } from '../wire/boardLibrary';
import {
  AutomationModelID,
  AutomationWithNoBoardUserModelID,
  CategoryDevice,
  CCRValue,
  GatewayModelID,
} from '../wire/devices';

const { AutomationClass } = BVQDefines;

/** A device model in the catalogue. `Description` is the key of a text. */
type Model = {
  Id: number;
  /** One of `CategoryDevice` */
  CategoryId?: number;
  CategoryName?: string;
  /**
   * Board user lists are compatible only with models of the same class, so this number has to
   * agree with the one on the board.
   */
  BoardClass?: number;
  /** The number of the board within its class */
  BoardId?: number;
  /**
   * Lists made offline may name their board only by this text. It isn't unique, since several
   * products can have the same board.
   */
  BoardName?: string;
  BoardProductName?: string;
  BoardProductCode?: string;
  BoardDescription?: string;
  BoardPower?: string;
  BoardInputs?: number;
  BoardOutputs?: number;
  /** Terminals that virtual automations may use */
  LocalInputs?: number;
  /**
   * A missing number counts as 0, so such a gateway offers no terminals of this kind.
   */
  LocalOutputs?: number;
  ProductName?: string;
  SeriesName?: string;
  Description?: string;
  IconName?: string;
  MotorProductCode?: string;
  MotorPower?: string;
  MotorDescription?: string;
  MaxAutomations?: number;
  /**
   * A missing number counts as 0, so no sub-gateway can be added to such a model.
   */
  MaxSubGateways?: number;
  AvailableServices?: unknown;
  Sharable?: boolean;
  Vpn?: boolean;
  MobileRemotes?: boolean;
  /**
   * Decides whether the route for the signal level reports a number for this model.
   */
  SignalLevel?: boolean;
};

/**
 * `more` is spread last and can replace the values set here. The category name is looked up from
 * its number, so the two can't disagree unless `more` changes one of them.
 */
const model = (
  Id: number,
  CategoryId: CategoryDevice | 0,
  ProductName: string,
  Description: Text,
  more: Partial<Model>,
) =>
  ({
    Id,
    CategoryId,
    CategoryName: CategoryDevice[CategoryId],
    ProductName,
    Description,
    AvailableServices: [],
    ...more,
  }) as Model;

const { Gateway, SubGateway, Automation, Support } = CategoryDevice;

/** The terminals of a gateway that virtual automations can use */
const TERMINALS = { LocalInputs: 2, LocalOutputs: 2 };
/**
 * Features shared by several gateways, spread into their entries. A change here applies to all
 * that use it.
 */
const MOBILE = { Sharable: true, MobileRemotes: true, SignalLevel: true };

/**
 * The limits here take effect when devices are added: a HYL accepts 2 sub-gateways, while a
 * DWAX001 has no `MaxSubGateways` and accepts none.
 */
const GATEWAYS = [
  model(GatewayModelID.DWAX001, Gateway, 'DWAX001', 'GSM_GATEWAY', { MaxAutomations: 1, ...MOBILE }),
  model(GatewayModelID.PUNQ001, SubGateway, 'PUNQ001', 'SLAVE_MODULE', { MaxAutomations: 4, SignalLevel: true }),
  model(GatewayModelID.PYXE001, Gateway, 'PYXE001', 'ETHERNET_GATEWAY', {
    MaxAutomations: 16,
    MaxSubGateways: 4,
    Sharable: true,
    Vpn: true,
    ...TERMINALS,
  }),
  model(GatewayModelID.DWAX001S, Gateway, 'DWAX001S', 'GSM_GATEWAY', { MaxAutomations: 4, ...MOBILE }),
  model(GatewayModelID.GATEWAY_4G_RADIO, Gateway, '4G Radio', 'LTE_GATEWAY', {
    MaxAutomations: 32,
    MaxSubGateways: 8,
    ...MOBILE,
  }),
  model(GatewayModelID.HYL, Gateway, 'HYL', 'WIFI_GATEWAY', { MaxAutomations: 4, MaxSubGateways: 2, Sharable: true }),
  model(GatewayModelID.GATEWAY_4G_STANDALONE, Gateway, '4G Standalone', 'LTE_GATEWAY', { ...MOBILE, ...TERMINALS }),
  model(GatewayModelID.HYLDOVR7, Gateway, 'HYL DOVR7', 'WIFI_GATEWAY', { MaxAutomations: 1, Sharable: true }),
  model(GatewayModelID.QIROKEY_SLAVE, SubGateway, 'QIRO KEY', 'SLAVE_MODULE', { MaxAutomations: 1 }),
  model(GatewayModelID.QIROKEY_GATEWAY, Gateway, 'QIRO KEY Gateway', 'WIFI_GATEWAY', { MaxAutomations: 1 }),
  // The model has no category: with any other, the app would leave it out of the sites or treat it as a board.
  model(GatewayModelID.VIRTUAL_DEVICE, 0, 'Virtual', 'VIRTUAL_DEVICE', {
    IconName: CCRValue.VIRTUALDEVICE,
  }),
  model(GatewayModelID.VYKAC, Gateway, 'VYKAC', 'ACCESS_CONTROL', { MaxAutomations: 4, LocalOutputs: 2, ...MOBILE }),
  model(GatewayModelID.VYKAC_US, Gateway, 'VYKAC US', 'ACCESS_CONTROL', {
    MaxAutomations: 4,
    LocalOutputs: 2,
    ...MOBILE,
  }),
];

/** The products and their boards. `id` is the model with the first board; the next boards have the next numbers. */
const PRODUCTS: [id: number, boardClass: number, series: string, product: string, boards: string[]][] = [
  [210, AutomationClass.SLIDING_GATE, 'Aare', 'Aare 400', ['SLG24', 'SLG24F']],
  [212, AutomationClass.SLIDING_GATE, 'Aare', 'Aare 800', ['SLG24', 'SLG36']],
  [214, AutomationClass.SLIDING_GATE, 'Aare Pro', 'Aare Pro 2000', ['SLG115', 'SLG230', 'SLG230F', 'SLG400']],
  [220, AutomationClass.SWING_GATE, 'Reuss', 'Reuss 300', ['SWG12', 'SWG24', 'SWG24F']],
  [223, AutomationClass.SWING_GATE, 'Reuss', 'Reuss 500', ['SWG36', 'SWG115', 'SWG230', 'SWG230F']],
  [250, AutomationClass.TILTING_DOOR, 'Limmat', 'Limmat 60', ['TLD24', 'TLD24F']],
  [252, AutomationClass.TILTING_DOOR, 'Limmat', 'Limmat 120', ['TLD36', 'TLD115', 'TLD230']],
  [260, AutomationClass.BARRIER, 'Emme', 'Emme 4', ['BAR24', 'BAR24F', 'BAR36']],
  [263, AutomationClass.BARRIER, 'Emme', 'Emme 6', ['BAR115', 'BAR230']],
  [270, AutomationClass.INDUSTRIAL_CLOSURE, 'Broye', 'Broye 50', ['IND400']],
  [280, AutomationClass.AUTOMATIC_DOOR, 'Saane', 'Saane 2', ['DOR24']],
  [290, AutomationClass.TURNSTILE, 'Thur', 'Thur 1', ['TRN24', 'TRN36', 'TRN230']],
  [300, AutomationClass.SHUTTER, 'Birs', 'Birs 20', ['SHT24', 'SHT115', 'SHT230', 'SHT400']],
];

/**
 * Each class used in `PRODUCTS` needs an entry, or its models have no icon. Input/output boards
 * are missing because `ioBoard` sets their icon itself.
 */
const ICONS: Record<number, CCRValue> = {
  [AutomationClass.SLIDING_GATE]: CCRValue.DEVICE_SLIDINGGATE_0,
  [AutomationClass.SWING_GATE]: CCRValue.DEVICE_SWINGGATE_0,
  [AutomationClass.TILTING_DOOR]: CCRValue.DEVICE_SHUTTER_0,
  [AutomationClass.BARRIER]: CCRValue.DEVICE_BARRIER_0,
  [AutomationClass.INDUSTRIAL_CLOSURE]: CCRValue.DEVICE_INDUSTRIALCLOSURES,
  [AutomationClass.AUTOMATIC_DOOR]: CCRValue.DEVICE_AUTOMATICDOOR_1,
  [AutomationClass.TURNSTILE]: CCRValue.DEVICE_TURNSTILE_1,
  [AutomationClass.SHUTTER]: CCRValue.TAPPARELLA,
};

/**
 * The position of the board is added to the first number: SLG230F is at index 2 of the product
 * that starts with 214, so it becomes model 216. A product needs as many free numbers as it has
 * boards. This one takes 214 to 217, and a fifth board would take 218, still below the next
 * product at 220.
 */
const AUTOMATIONS = PRODUCTS.flatMap(([firstId, BoardClass, SeriesName, ProductName, boards]) =>
  boards.map((BoardName, index) => {
    // The voltage is the first run of digits in the board name: SLG230F gives "230 V". A name
    // without digits would give "null V", so each board in `PRODUCTS` needs a number in its name.
    const power = `${/\d+/.exec(BoardName)} V`;
    // The name of the class serves as the key of the description. The cast hides a missing text
    // from the type check, so a new class needs a text of the same name.
    return model(firstId + index, Automation, ProductName, AutomationClass[BoardClass] as Text, {
      SeriesName,
      BoardClass,
      // The board library has no numbers for the boards of industrial and automatic doors.
      BoardId: CombinedBoardIdEnum[BoardName] ?? 1,
      BoardName,
      BoardProductName: `Control board ${BoardName}`,
      BoardProductCode: `CB-${BoardName}`,
      BoardDescription: `Control board, ${power}`,
      BoardPower: power,
      BoardInputs: 0,
      BoardOutputs: 0,
      MotorProductCode: `M-${firstId}`,
      MotorPower: power,
      MotorDescription: `${ProductName} motor`,
      IconName: ICONS[BoardClass],
    });
  }),
);

/**
 * Without a board name the model is called KDO and has neither a board name nor a board number. It
 * still has the class and its counts of inputs and outputs, but a search by board name can't find
 * it.
 */
const ioBoard = (id: number, category: CategoryDevice, BoardInputs: number, BoardOutputs: number, BoardName?: string) =>
  model(id, category, BoardName ?? 'KDO', 'IO', {
    SeriesName: 'KDO',
    BoardClass: AutomationClass.IO,
    BoardId: BoardName ? CombinedBoardIdEnum[BoardName] : undefined,
    BoardName,
    BoardInputs,
    BoardOutputs,
    IconName: CCRValue.RELE,
  });

/**
 * KYB8 has inputs only and belongs to the Support category, so code that looks for automations by
 * category passes it over.
 */
const IO_BOARDS = [
  ioBoard(AutomationWithNoBoardUserModelID.KYB8, Support, 8, 0, 'KYB8'),
  ioBoard(AutomationModelID.AUTOMATION_DVU4, Automation, 4, 4, 'DVU4'),
  ioBoard(AutomationModelID.AUTOMATION_KDO230, Automation, 4, 2, 'KDO230'),
  ioBoard(AutomationModelID.AUTOMATION_KDO24, Automation, 4, 2, 'KDO24'),
  ioBoard(AutomationModelID.AUTOMATION_KDO24_230_AUTODETECT, Automation, 4, 2),
];

/**
 * Sorts a new array, so the three sources keep their order. The order matters to a search for the
 * first match: for the board SLG24, model 210 comes before 212.
 */
export const MODELS = [...GATEWAYS, ...AUTOMATIONS, ...IO_BOARDS].sort((one, other) => one.Id - other.Id);

/**
 * Gives undefined for an unknown number, which callers have to handle. The object is the one in
 * the catalogue and not a copy, so changing it would change the model for everyone.
 */
export const findModel = (modelId: number) => MODELS.find(({ Id }) => Id === modelId);

/** A new board of a model that has one. */
export const boardOfModel = (modelId: number, changes?: Partial<Board>) => {
  // An unknown model, or one without a board, gives zeros for class, number, inputs and outputs
  // instead of an error, so callers have to pick a model with a board. The generated automations
  // have 0 inputs and outputs by definition, while model KDO24 gives 4 and 2.
  const { BoardClass = 0, BoardId = 0, BoardInputs = 0, BoardOutputs = 0 } = findModel(modelId) ?? {};
  return createBoard({ class: BoardClass, boardId: BoardId, inputs: BoardInputs, outputs: BoardOutputs }, changes);
};
