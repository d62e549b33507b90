/*
 * Lets the user change the name and description of one scenario. The form's state, the comparison
 * with the stored scenario and the saving all live in `useScenarios`; this screen binds them to
 * two inputs and a button. Saving does not navigate, so the form stays open afterwards.
 */
import { StyleSheet, View } from 'react-native';
import type { ScenariosStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Inputs,
  InputTypes,
  PADDING,
  ScreenContainer,
  SimpleHeader,
} from '../../../ui';
import type { ScenariosStackProps } from './routes';
import { useScenarios } from './useScenarios';

export const EditScenario = ({ navigation, route }: ScenariosStackProps<ScenariosStackScreen.EDIT_SCENARIO>) => {
  const { t } = useTranslation();
  const { newDataScenario, setNewDataScenario, isNewDataScenario, editSelectedScenario } = useScenarios(
    route.params.scenarioId,
  );

  // Saving needs a name and a difference from the stored texts. With "Night" stored, "Night 2"
  // enables the button, while an empty name or a return to "Night" disables it. Both inputs update
  // through a function of the latest form, which keeps the other text and the ids.
  return (
    <ScreenContainer
      needKeyboardAvoiding
      header={<SimpleHeader title={t('EDIT_SCENARIO.TITLE')} onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonText
          disabled={!newDataScenario.name || !isNewDataScenario}
          onPress={editSelectedScenario}
          style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
        >
          {t('GLOBAL.SAVE')}
        </ButtonText>
      }
    >
      <View style={styles.form}>
        <Inputs
          id="scenarioName"
          isMandatory
          placeholder={t('EDIT_SCENARIO.NAME_PLACEHOLDER')}
          value={newDataScenario.name}
          setValue={(name) => setNewDataScenario((form) => ({ ...form, name }))}
        />
        <Inputs
          id="scenarioDescription"
          type={InputTypes.DESCRIPTION}
          placeholder={t('EDIT_SCENARIO.DESCRIPTION_PLACEHOLDER')}
          value={newDataScenario.descr}
          setValue={(descr) => setNewDataScenario((form) => ({ ...form, descr }))}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ form: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT } });
