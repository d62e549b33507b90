/*
 * A form with two controlled fields whose values, setters and save action come from
 * `useModifyNameGateway`. The route carries only the id of the device, so the hook has to find the
 * current texts itself. Typing goes through the setters back into the hook, and `save` works on
 * what it holds.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Inputs,
  InputTypes,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { useModifyNameGateway } from './useModifyNameGateway';

/** Changes the name and the description of a gateway or sub-gateway. */
export const ModifyNameGateway = ({ navigation, route }: MainStackProps<MainStackScreen.MODIFY_NAME_GATEWAY>) => {
  const { t } = useTranslation();
  // The hook gets `goBack` as a callback, so this component never closes itself after saving; only
  // the back button of the header calls it directly.
  const { isGateway, name, setName, description, setDescription, save } = useModifyNameGateway(
    route.params.deviceId,
    navigation.goBack,
  );

  // Both texts are required: with a name but an empty description the button stays disabled, so
  // `save` can't be started from it.
  return (
    <ScreenContainer
      header={<SimpleHeader title={t('GATEWAY_INFO.NAME_AND_DESCRIPTION')} onBackPress={navigation.goBack} />}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={
        <ButtonText disabled={!name || !description} onPress={save}>
          {t('MODIFY_NAME_GATEWAY.BUTTON')}
        </ButtonText>
      }
    >
      <View style={styles.body}>
        <Text type="TEXT_H4" role="heading">
          {t('MODIFY_NAME_GATEWAY.TITLE')}
        </Text>
        <Inputs
          id="nameGateway"
          placeholder={t(
            isGateway ? 'MODIFY_NAME_GATEWAY.NAME_PLACEHOLDER' : 'MODIFY_NAME_GATEWAY.NAME_SUBGATEWAY_PLACEHOLDER',
          )}
          value={name}
          setValue={setName}
        />
        <Inputs
          id="descriptionGateway"
          type={InputTypes.DESCRIPTION}
          placeholder={t('MODIFY_NAME_GATEWAY.DESCRIPTION_PLACEHOLDER')}
          value={description}
          setValue={setDescription}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ body: { gap: MARGIN.DEFAULT, padding: PADDING.DEFAULT } });
