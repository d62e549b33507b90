/*
 * Draws one form for three cases: a new installation, an existing installation and an automation.
 * The route parameters and the values from useModifyInstallation decide the title, the fields and
 * the button's text. Each field sends only its own part of the form to change, which merges it
 * into the rest, and the footer button calls save. Loading, saving and navigation are left to the
 * hook, so this component keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Inputs,
  InputTypes,
  ItemCard,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { useModifyInstallation } from './useModifyInstallation';
import { VirtualIconField } from './VirtualIconField';

/** The form to create an installation, or to edit an installation or an automation. */
export const ModifyInstallation = (props: MainStackProps<MainStackScreen.MODIFY_INSTALLATION>) => {
  const { t } = useTranslation();
  // The screen can be opened without parameters; both flags are then undefined and count as false.
  const { isNewInstallation, isVirtualAutomation } = props.route.params ?? {};
  // Offline, the address row is left out, since its drawer depends on an online place search.
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  // While an existing item is edited, goBack is undefined and the header gets no handler of its
  // own, whereas cancel is a function in both modes.
  const { form, isDevice, canSave, change, chooseAddress, save, goBack, cancel } = useModifyInstallation(props);
  // Used only when the installation is not new; a new one has its own title whatever isDevice
  // says.
  const modifyingTitle = isDevice ? 'MODIFY_INSTALLATION.TITLE_AUTOMATION' : 'MODIFY_INSTALLATION.TITLE_INSTALLATION';

  // An automation has neither a time zone nor an address field, because those belong to its
  // installation. The icon field depends on isVirtualAutomation alone, not on isDevice, so the
  // caller must set that flag only together with a device.
  return (
    <ScreenContainer
      header={
        <SimpleHeader
          hasBottomBorder
          onBackPress={goBack}
          rightItems={{ text: t('GLOBAL.CANCEL'), onRightButtonPress: cancel }}
        />
      }
      stickyFooter={
        <ButtonText disabled={!canSave} onPress={save}>
          {t(isNewInstallation ? 'GLOBAL.NEXT' : 'MODIFY_INSTALLATION.BUTTON')}
        </ButtonText>
      }
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
    >
      <View style={styles.form}>
        <Text type="TEXT_H4" role="heading">
          {t(isNewInstallation ? 'MODIFY_INSTALLATION.TITLE_NEW_INSTALLATION' : modifyingTitle)}
        </Text>
        <Inputs
          id="nameAutomation"
          numberOfLines={2}
          isMandatory
          autoCapitalize="sentences"
          placeholder={t('MODIFY_INSTALLATION.NAME_PLACEHOLDER')}
          value={form.name}
          setValue={(name) => change({ name })}
        />
        <Inputs
          type={InputTypes.DESCRIPTION}
          id="descriptionAutomation"
          autoCapitalize="sentences"
          placeholder={t('HEADERS.INSTALLATION_DETAIL_DESCRIPTION')}
          value={form.description}
          setValue={(description) => change({ description })}
        />
        {!isDevice && (
          <Inputs
            type={InputTypes.TZLIST}
            id="timezone"
            isMandatory
            placeholder={t('VYKA_MODULE_SETTINGS.Timezone')}
            value={form.timezone}
            setValue={(timezone) => change({ timezone })}
          />
        )}
        {!isDevice && !isOffline && (
          <ItemCard leftIcon="location" rightIcon="forward" iconColor="black" onPress={chooseAddress}>
            <Text type="TEXT_L7">{form.address || t('GLOBAL.ADDRESS')}</Text>
          </ItemCard>
        )}
        {isVirtualAutomation && (
          <VirtualIconField iconName={form.iconName} onChoose={(iconName) => change({ iconName })} />
        )}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ form: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT } });
