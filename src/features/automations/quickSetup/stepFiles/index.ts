import type { QuickSetupFile } from '../quickSetupFile';
import bar24 from './bar24.json';
import bar24f from './bar24f.json';
import bar36 from './bar36.json';
import bar230 from './bar230.json';
import slg24 from './slg24.json';
import slg24f from './slg24f.json';
import slg36 from './slg36.json';
import slg230 from './slg230.json';
import slg230f from './slg230f.json';
import slg400 from './slg400.json';
import swg12 from './swg12.json';
import swg24 from './swg24.json';
import swg24f from './swg24f.json';
import swg36 from './swg36.json';
import swg230 from './swg230.json';
import swg230f from './swg230f.json';
import tld24 from './tld24.json';
import tld24f from './tld24f.json';
import tld230 from './tld230.json';

// The registers in these files:
//   210 motor type, 211 opening side, 220 number of leaves, 230 automatic closing, 11 travel control, 16 end of travel
//   20 pause, 21 courtesy light, 22 work time, 23 pre-flashing, 30 speed, 31 force, 40 light of a barrier's bar
//   1 to 4 wired safety inputs, 65 to 68 bus photocells, 90 safety test, 92 reversal

/** The file of each board, by the board's name in capitals. A board without a file has no quick setup. */
export const quickSetupJsons: Record<string, QuickSetupFile | undefined> = {
  SLG24: slg24,
  SLG24F: slg24f,
  SLG36: slg36,
  SLG115: slg230,
  SLG230: slg230,
  SLG230F: slg230f,
  SLG400: slg400,
  SWG12: swg12,
  SWG24: swg24,
  SWG24F: swg24f,
  SWG36: swg36,
  SWG115: swg230,
  SWG230: swg230,
  SWG230F: swg230f,
  TLD24: tld24,
  TLD24F: tld24f,
  TLD36: undefined,
  TLD115: undefined,
  TLD230: tld230,
  BAR24: bar24,
  BAR24F: bar24f,
  BAR36: bar36,
  BAR115: undefined,
  BAR230: bar230,
  TRN24: undefined,
  TRN36: undefined,
  TRN230: undefined,
  SHT24: undefined,
  SHT115: undefined,
  SHT230: undefined,
  SHT400: undefined,
  DVU4: undefined,
  KDO24: undefined,
  KDO230: undefined,
  KYB8: undefined,
};
