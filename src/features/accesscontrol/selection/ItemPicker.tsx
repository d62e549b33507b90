import { useNavigation } from '@react-navigation/native';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { settingsActions } from '../../../app/settings';
import { useAppDispatch } from '../../../app/storeHooks';
import { generateRandomId } from '../../../domain/installations/newInstallation';
import { useTranslation } from '../../../i18n/i18n';
import { Chip, type TouchableProps } from '../../../ui';
import type { RecordId } from '../data/recordIds';
import type { SelectionParams, VykaStackProps } from '../routes';
import { PickerField } from '../shared/PickerField';
import { nameOf, type Selection, SelectionType } from './selection';

type ScreenOptions = Omit<SelectionParams, 'deviceId' | 'confirmButtonText' | 'onConfirmButtonPress' | 'tipText'>;

export interface ItemPickerProps<Chosen extends Selection>
  extends Partial<ScreenOptions>,
    Omit<TouchableProps, 'children'> {
  deviceId: number;
  pickerId?: number;
  /** The chosen records, which are ticked when the screen opens */
  initialValues: Chosen;
  /** Gets the confirmed choice, and the records that were ticked or unticked on the way */
  onButtonPress: (selection: Chosen, touchedIds: RecordId[]) => void;
  icon?: string;
  emptyString?: string;
  showResumeChip?: boolean;
}

/** A field that shows the names of the chosen records, and opens the screen to choose others. */
export const ItemPicker = <Chosen extends Selection>({
  deviceId,
  pickerId,
  selectionType = SelectionType.CHECKBOX,
  title = '',
  initialValues,
  onButtonPress,
  addNewItemButtonText,
  onAddNewItemButtonPress,
  emptyString,
  minItems,
  maxItems,
  minItemsToEnableSearch = 3,
  showResumeChip = true,
  ...others
}: ItemPickerProps<Chosen>) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const navigation = useNavigation<VykaStackProps<VykaStackScreen.RULE_ADD_EDIT>['navigation']>();
  const { list } = initialValues;

  const openScreen = () => {
    const listId = pickerId ?? generateRandomId();
    dispatch(settingsActions.setGenericListItemsSelected({ selectedItems: initialValues, listId }));
    navigation.navigate(VykaStackScreen.SELECTION_ITEM, {
      deviceId,
      title,
      selectionType,
      minItemsToEnableSearch,
      minItems,
      maxItems,
      confirmButtonText: t('GLOBAL.CONFIRM'),
      // The screen never changes the type of a selection.
      onConfirmButtonPress: (selection, touchedIds) => onButtonPress(selection as Chosen, touchedIds),
      addNewItemButtonText,
      onAddNewItemButtonPress,
    });
  };

  return (
    <PickerField {...others} text={list.length ? list.map(nameOf).join(', ') : emptyString} onPress={openScreen}>
      {list.length > 0 && showResumeChip && <Chip>{list.length}</Chip>}
    </PickerField>
  );
};
