import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import {
  type BOTTOM_SHEET_ID,
  Inputs,
  InputTypes,
  ListItemSelectDrawer,
  type SelectItem,
  useBottomSheet,
} from '../../../ui';

interface ChoiceFieldProps {
  id: string;
  label: TranslationKey;
  chosen?: SelectItem;
  disabled?: boolean;
  sheetId: BOTTOM_SHEET_ID;
  sheetTitle: TranslationKey;
  items: SelectItem[];
  onChoose: (item: SelectItem) => void;
}

/** A field whose value is chosen from a list in the sheet. */
export const ChoiceField = ({
  id,
  label,
  chosen,
  disabled,
  sheetId,
  sheetTitle,
  items,
  onChoose,
}: ChoiceFieldProps) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();

  const offerList = () =>
    open({
      id: sheetId,
      title: t(sheetTitle),
      keepMaxHeight: true,
      content: (
        <ListItemSelectDrawer
          dataSource={items}
          initialValue={items.find((item) => item.id === chosen?.id)}
          isSearchable={false}
          button={{ variant: 'primary' }}
          onButtonPress={(item) => {
            onChoose(item);
            close();
          }}
        />
      ),
    });

  return (
    <Inputs
      type={InputTypes.SELECT}
      id={id}
      placeholder={t(label)}
      value={chosen?.description}
      disabled={disabled}
      onPress={disabled ? undefined : offerList}
    />
  );
};
