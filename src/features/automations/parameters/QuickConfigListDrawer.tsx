/*
 * Offers the possible values of one stored setting as a searchable list of radio rows. The setting
 * comes from the `drawer` part of the store, while the search text and the chosen value stay local
 * until the user confirms. Confirming dispatches the edit and then closes the drawer through
 * `onClosePress`.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { technicianQiroKeyActions, technicianQiroKeySelectors } from '../../../local/qiroKey';
import {
  ButtonText,
  Inputs,
  InputTypes,
  MIN_NUMBER_OF_ELEMENTS_TO_ENABLE_SEARCH,
  PADDING,
  RadioText,
  Text,
} from '../../../ui';

interface QuickConfigListDrawerProps {
  automationId: number;
  paramsDescription?: string;
  onClosePress: () => void;
}

/** Lets the user choose a value for the setting that was stored with `setQuickSetupDrawer`. */
export const QuickConfigListDrawer = ({
  automationId,
  paramsDescription,
  onClosePress,
}: QuickConfigListDrawerProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const setting = useAppSelector((state) => technicianQiroKeySelectors.getAutomationParamsState(state).drawer);
  const [search, setSearch] = useState('');
  // The initial value is read on the first render alone, so the setting has to be in the store
  // before this drawer mounts. A null value becomes undefined, which keeps the confirm button
  // disabled until a row is pressed.
  const [chosen, setChosen] = useState(setting?.value ?? undefined);
  // The search filters this list for display and leaves `chosen` alone, so a choice that is
  // filtered out of view can still be confirmed.
  const choices = setting?.controlItem.items ?? [];

  // Compares with undefined because 0 is a valid choice that a truthiness check would drop.
  const confirm = () => {
    if (setting && chosen !== undefined) {
      const edit = { automationId, settingId: setting.id, settingValue: chosen };
      dispatch(technicianQiroKeyActions.updateSettingAutomationValue(edit));
    }
    onClosePress();
  };

  return (
    <View style={styles.drawer}>
      <Text type="TEXT_H4" role="heading">
        {paramsDescription || t('QUICK_CONFIG_LIST_DRAWER.TITLE')}
      </Text>
      {choices.length > MIN_NUMBER_OF_ELEMENTS_TO_ENABLE_SEARCH && (
        <Inputs
          type={InputTypes.SEARCH}
          placeholder={t('QUICK_CONFIG_LIST_DRAWER.PLACEHOLDER')}
          value={search}
          setValue={setSearch}
        />
      )}
      <FlatList
        data={choices.filter(({ description }) => description.toLowerCase().includes(search.toLowerCase()))}
        keyExtractor={({ value }, position) => `${value}-${position}`}
        renderItem={({ item: { value, description } }) => (
          <RadioText text={description} selected={value === chosen} onPress={() => setChosen(value)} />
        )}
        keyboardShouldPersistTaps="handled"
      />
      <ButtonText disabled={chosen === undefined} onPress={confirm}>
        {t('GLOBAL.CHOOSE')}
      </ButtonText>
    </View>
  );
};

const styles = StyleSheet.create({
  drawer: { flexGrow: 1, flexShrink: 1, gap: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
});
