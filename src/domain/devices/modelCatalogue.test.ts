/*
 * Checks the steps by which an automation is chosen by hand, the look-ups that turn names into a
 * model, and the name shown for a board. One small list serves nearly all cases; its entries
 * differ in number range, category, class and capitals, so that each filter has something to
 * remove.
 */
import type { DeviceModelEntry } from '../records/devices';
import {
  filterDeviceModelsForAutomations,
  findDeviceModelByBoardName,
  getAutomationBoardNamesByBoardClassSeriesNameAndProductName,
  getAutomationBoardProductName,
  getAutomationProductNamesByBoardClassBoardNameAndSeriesName,
  getAutomationSeriesNameByBoardClass,
  getDeviceModelByBoardClassBoardNameSeriesNameAndProductName,
} from './modelCatalogue';

const automation = (id: number, seriesName: string, productName: string, boardName: string): DeviceModelEntry => ({
  id,
  categoryId: 7,
  boardClass: 1,
  seriesName,
  productName,
  boardName,
});

/**
 * Models 131 and 800 lie just outside what the filter is meant to keep or far from it, 204 has
 * another category, 205 another class, and 203 an empty series name.
 */
const models = [
  automation(131, 'Old', 'Old 1', 'DVU4'),
  automation(200, 'Slide', 'Slide 400', 'slg24'),
  automation(201, 'Slide', 'Slide 400', 'SLG230'),
  automation(202, 'SLIDE', 'Slide 600', 'SLG24'),
  automation(203, '', 'Nameless', 'SLG24'),
  { ...automation(204, 'Slide', 'Kit', 'SLG24'), categoryId: 8 },
  { ...automation(205, 'Swing', 'Swing 1', 'SWG24'), boardClass: 2 },
  automation(800, 'Late', 'Late 1', 'SLG24'),
];

const ids = (found: DeviceModelEntry[]) => found.map(({ id }) => id);

test('only automations with a model number from 200 to 799 can be set up by hand', () => {
  // Model 203 stays: an empty series name matters only when names are offered.
  expect(ids(filterDeviceModelsForAutomations(models))).toEqual([200, 201, 202, 203, 205]);
});

test('each choice offers every name once and narrows the next one', () => {
  // 201 repeats the name "Slide" and 203 has none. 202 is offered because "SLIDE" counts as a
  // different name.
  expect(ids(getAutomationSeriesNameByBoardClass(models, 1))).toEqual([200, 202]);
  // The series "slide" matches both spellings, and the board name matches 200 and 202, whose
  // products differ.
  expect(ids(getAutomationProductNamesByBoardClassBoardNameAndSeriesName(models, 1, 'slide', 'SLG24'))).toEqual([
    200, 202,
  ]);
  expect(ids(getAutomationBoardNamesByBoardClassSeriesNameAndProductName(models, 1, 'Slide', 'Slide 400'))).toEqual([
    200, 201,
  ]);
});

test.each([
  { productName: 'Slide 600', id: 202 },
  { productName: 'SLIDE 600', id: undefined },
])('the choices with product $productName stand for model $id', ({ productName, id }) => {
  // Board and series are found whatever their capitals, but the product has to match exactly, so
  // "SLIDE 600" finds nothing.
  const found = getDeviceModelByBoardClassBoardNameSeriesNameAndProductName(models, 1, 'slg24', 'Slide', productName);
  expect(found?.id).toBe(id);
});

test('of several models with the same board name the last is found', () => {
  // Integer keys are listed in ascending order, so "last" means the highest model number here, not
  // the order of insertion.
  const table = Object.fromEntries(models.map((model) => [model.id, model]));
  // Model 800 is found although it can't be set up by hand, because this look-up does not apply
  // that filter.
  expect(findDeviceModelByBoardName(table, 'SLG24')?.id).toBe(800);
  expect(findDeviceModelByBoardName(table, 'Slg24')).toBeNull();
  expect(findDeviceModelByBoardName(undefined, 'SLG24')).toBeNull();
});

test.each([
  { label: 'its product name', item: { id: 1, boardProductName: 'Board 24', boardName: 'slg24' }, name: 'Board 24' },
  { label: 'its board name in capitals', item: { id: 1, boardProductName: '', boardName: 'slg24' }, name: 'SLG24' },
  { label: 'the board name chosen so far', item: { automationBoardName: 'slg24' }, name: 'SLG24' },
  { label: 'the fallback', item: undefined, name: 'Board' },
])('a board is named by $label', ({ item, name }) => {
  // In the second case the product name is empty rather than missing, and must still give way to
  // the board name.
  expect(getAutomationBoardProductName(item, 'Board')).toBe(name);
});
