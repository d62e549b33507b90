/*
 * Renames one module. The field starts with the present name, and the button passes the module's
 * id and the typed text to `onEditName`. `navigation.goBack` goes along as a callback, so the
 * moment of leaving is up to `onEditName` and not to this screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Inputs,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import type { VykaStackProps } from '../routes';
import { useModule } from './useModule';

export const ModuleEditName = ({ navigation, route }: VykaStackProps<VykaStackScreen.MODULE_EDIT_NAME>) => {
  const { device, moduleId } = route.params;
  const { t } = useTranslation();
  const { module, onEditName } = useModule({ deviceId: device.id, moduleId });
  // The initial value is read on the first render only, so a module that arrives or changes later
  // does not overwrite the typed text. The button compares with the current module: for one called
  // "Door", both "Door" and an empty field keep it disabled, and "Door 2" enables it.
  const [name, setName] = useState(module?.name ?? '');

  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={t('VYKA_MODULE_CONFIGURATION.EDIT')} onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonText
          disabled={!name || name === module?.name}
          onPress={() => onEditName(moduleId, name, navigation.goBack)}
          style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
        >
          {t('MODIFY_NAME_GATEWAY.BUTTON')}
        </ButtonText>
      }
    >
      <View style={styles.form}>
        <Text type="TEXT_B2" role="heading">
          {t('SIGNUP.ANAGRAPHIC_DATA.NAME_PLACEHOLDER')}
        </Text>
        <Inputs id="moduleName" placeholder="placeholder" value={name} setValue={setName} />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ form: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT } });
