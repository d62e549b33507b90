/*
 * Draws a select input that opens a list in the bottom sheet and passes the chosen item to its
 * parent. It keeps no choice itself, so the parent has to hand the new one back as chosen, or the
 * field goes on showing the old text.
 */
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { type BOTTOM_SHEET_ID, Inputs, InputTypes, type SelectOption, useChoiceDrawer } from '../../../ui';

interface ChoiceFieldProps {
  id: string;
  label: TranslationKey;
  chosen?: SelectOption;
  disabled?: boolean;
  sheetId: BOTTOM_SHEET_ID;
  sheetTitle: TranslationKey;
  items: SelectOption[];
  onChoose: (item: SelectOption) => void;
}

/** A field whose value is chosen from a list in the bottom sheet. */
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
  const choose = useChoiceDrawer();

  // The selection is matched by id, so a chosen value that is not among the items shows in the
  // field but is not marked in the list.
  const offerList = () =>
    choose({
      id: sheetId,
      title: t(sheetTitle),
      options: items,
      selected: items.find((item) => item.id === chosen?.id),
      isSearchable: false,
      onChoice: onChoose,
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
