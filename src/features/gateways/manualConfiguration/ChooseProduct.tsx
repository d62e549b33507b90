/*
 * Lets the user pick an automation step by step, from category through series and model to the
 * board, with the BVQ address in a part that can be folded out. Choices are written to the device
 * info, and the fields read their values back from there. A new category or series clears the
 * choices that depend on it. For an autodetected device the category, board and address are locked
 * and the board moves up to second place, while series and model can still be chosen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getAvailableAutomationClassesfn } from '../../../devicelibs';
import { getAutomationBoardProductName } from '../../../domain/devices/modelCatalogue';
import type { DeviceModelEntry } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { BVQDefines } from '../../../platform/boardServices';
import { BOTTOM_SHEET_ID, Icon, Inputs, InputTypes, PADDING, Text, Touchable } from '../../../ui';
import { ChoiceField } from './ChoiceField';
import { isAddressText, isBvqAddress } from './newAutomation';
import { useDeviceInfo } from './useDeviceInfo';

interface ChooseProductProps {
  /**
   * The three lists are shown as they come and are not filtered here, so the parent has to pass
   * the entries that fit the choices made so far.
   */
  seriesData: DeviceModelEntry[];
  modelsData: DeviceModelEntry[];
  boardsData: DeviceModelEntry[];
  autodetected?: boolean;
  showAdvanced: boolean;
  setShowAdvanced: (isShown: boolean) => void;
}

/**
 * Spread into an update to clear the board. Both keys go together, or the product name of the old
 * board would stay behind without its board.
 */
const NO_BOARD = { automationBoardName: undefined, automationBoardProductName: undefined };

/**
 * A series or model is known by its name alone, so the name serves as id and as text. While
 * nothing is chosen, both are empty strings.
 */
const itemOf = (name = '') => ({ id: name, description: name });

/**
 * The ids become strings for the options and are turned back with Number when they are compared or
 * stored: class 5 is listed as '5' and saved as 5. An answer without data gives an empty list.
 */
const readCategories = () =>
  (getAvailableAutomationClassesfn().Data?.Classes ?? []).map(({ Id, Description }) => ({
    id: String(Id),
    description: Description,
  }));

/** Category, series, model and board: each choice narrows the next one. */
export const ChooseProduct = ({
  seriesData,
  modelsData,
  boardsData,
  autodetected,
  showAdvanced,
  setShowAdvanced,
}: ChooseProductProps) => {
  const { t } = useTranslation();
  const { deviceInfo, setDeviceInfo } = useDeviceInfo();
  const {
    automationClass,
    automationSeriesName,
    automationModelName,
    automationBoardName = '',
    bvqItemId,
  } = deviceInfo;
  // Passing the function itself lets React call it for the first render only, so the categories
  // are not read again each time a choice is made.
  const [categories] = useState(readCategories);
  // Judged on the stored address at each render, though the message is visible only while the
  // advanced part is open. Typed text that fails isAddressText is not stored at all, so it leaves
  // both the address and this result as they were.
  const bvqError = !isBvqAddress(bvqItemId);

  // Kept in a constant because it is placed in one of two spots: after the category for an
  // autodetected device, after the model for others. It stays disabled until there is a model
  // name.
  const board = (
    <ChoiceField
      id="boardList"
      label="CONFIGURATION_DEVICE.ADD_AUTOMATION.BOARD"
      chosen={{ id: automationBoardName, description: getAutomationBoardProductName(deviceInfo) }}
      disabled={autodetected || !automationModelName}
      sheetId={BOTTOM_SHEET_ID.BOARDS}
      sheetTitle="CONFIGURATION_DEVICE.BOARD_LIST_DRAWER.TITLE"
      items={boardsData.map((entry) => ({
        id: entry.boardName ?? '',
        description: getAutomationBoardProductName(entry),
      }))}
      onChoose={({ id, description }) =>
        setDeviceInfo({ automationBoardName: id, automationBoardProductName: description })
      }
    />
  );

  // The choices run from top to bottom, and series and model stay disabled until the step before
  // them has a value. A new series on an autodetected device clears only the model: the spread of
  // false adds nothing, so the detected board is kept. On other devices the same choice clears the
  // board as well.
  return (
    <>
      <ChoiceField
        id="productList"
        label="CONFIGURATION_DEVICE.ADD_AUTOMATION.PRODUCT"
        chosen={categories.find(({ id }) => Number(id) === automationClass)}
        disabled={autodetected}
        sheetId={BOTTOM_SHEET_ID.BOARD_CLASS}
        sheetTitle="CONFIGURATION_DEVICE.DEVICE_LIST_DRAWER.TITLE"
        items={categories}
        onChoose={({ id }) =>
          setDeviceInfo({
            automationSeriesName: undefined,
            ...NO_BOARD,
            automationModelName: undefined,
            automationClass: Number(id),
          })
        }
      />
      {autodetected && board}
      <ChoiceField
        id="seriesList"
        label="CONFIGURATION_DEVICE.ADD_AUTOMATION.SERIES"
        chosen={itemOf(automationSeriesName)}
        disabled={!automationClass}
        sheetId={BOTTOM_SHEET_ID.SERIES}
        sheetTitle="CONFIGURATION_DEVICE.SERIES_LIST_DRAWER.TITLE"
        items={seriesData.map(({ seriesName }) => itemOf(seriesName))}
        onChoose={({ id }) =>
          setDeviceInfo({ ...(!autodetected && NO_BOARD), automationModelName: undefined, automationSeriesName: id })
        }
      />
      <ChoiceField
        id="modelList"
        label="CONFIGURATION_DEVICE.ADD_AUTOMATION.MODEL"
        chosen={itemOf(automationModelName)}
        disabled={!automationSeriesName}
        sheetId={BOTTOM_SHEET_ID.MODELS}
        sheetTitle="CONFIGURATION_DEVICE.MODEL_LIST_DRAWER.TITLE"
        items={modelsData.map(({ productName }) => itemOf(productName))}
        onChoose={({ id }) => setDeviceInfo({ automationModelName: id })}
      />
      {!autodetected && board}
      <Touchable aria-expanded={showAdvanced} onPress={() => setShowAdvanced(!showAdvanced)} style={styles.seeAll}>
        <Text type="TEXT_L8">{t('GLOBAL.SEE_ALL')}</Text>
        <Icon name="forward" size="small" color="black" style={showAdvanced ? styles.up : styles.down} />
      </Touchable>
      {showAdvanced && (
        <Inputs
          type={InputTypes.NUMBER}
          id="BVQAddress"
          placeholder={t('CONFIGURATION_DEVICE.ADD_AUTOMATION.BVQ_ADDRESS')}
          value={bvqItemId}
          setValue={(text) => isAddressText(text) && setDeviceInfo({ bvqItemId: text })}
          disabled={autodetected}
          isError={bvqError}
          showErrorWhenFocusToo
          showSupportingText={bvqError}
          supportingText={t('CONFIGURATION_DEVICE.ADD_AUTOMATION.BVQ_ERROR', {
            bvqAddrMin: BVQDefines.BVQ_ADDRESS_MIN,
            bvqAddrMax: BVQDefines.BVQ_ADDRESS_MAX,
          })}
        />
      )}
    </>
  );
};

/**
 * One forward icon serves both states: a quarter turn clockwise points it down while the part is
 * closed, and a quarter turn back points it up while it is open.
 */
const styles = StyleSheet.create({
  seeAll: { minHeight: 44, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: PADDING.SMALL },
  down: { transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '-90deg' }] },
});
