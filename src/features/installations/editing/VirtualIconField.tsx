/*
 * Shows the current icon's name in a select field and opens a drawer with the icons when it is
 * pressed. The drawer is opened through the settings store, and the choice returns through
 * onChoose, which travels in the action.
 */
import { Keyboard } from 'react-native';
import { DrawerTypes, settingsActions } from '../../../app/settings';
import { useAppDispatch } from '../../../app/storeHooks';
import { i18n, useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes } from '../../../ui';

interface VirtualIconFieldProps {
  iconName?: string | null;
  onChoose: (iconName?: string) => void;
}

/** The field that chooses the icon of a virtual automation. */
export const VirtualIconField = ({ iconName, onChoose }: VirtualIconFieldProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // An icon without a translation is shown by its raw name. Without an icon the key ends in
  // "undefined" or "null", which normally has no translation, so the field gets the empty value
  // itself.
  const nameKey = `VIRTUAL_ICONS.${iconName}`;

  const offerIcons = () => {
    Keyboard.dismiss();
    dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.VIRTUAL_DEVICE_ICON_LIST, customAction: onChoose }));
  };

  return (
    <Inputs
      type={InputTypes.SELECT}
      id="device-icons"
      placeholder={t('VIRTUAL_DEVICE_PAGE.ICON_PLACEHOLDER')}
      value={i18n.exists(nameKey) ? t(nameKey) : iconName}
      onPress={offerIcons}
    />
  );
};
