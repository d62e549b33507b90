/*
 * Offers one field for a technician's code and one footer button that first finds and then adds.
 * The state and the decisions come from `useAddTechnician`, and the screen only chooses what to
 * show for them. A finished search puts either the technician's card or a notice of no match below
 * the field, with a warning when the technician is already associated. A card with information
 * about the code stays on the screen throughout.
 */
import { StyleSheet, View } from 'react-native';
import type { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonFooter,
  ButtonText,
  COLORS,
  InfoQiroCard,
  Inputs,
  InputTypes,
  NotificationCard,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { MissingTechnicianIcon } from '../MissingTechnicianIcon';
import type { TicketsStackProps } from '../routes';
import { TechnicianInfo } from './TechnicianInfo';
import { useAddTechnician } from './useAddTechnician';

/**
 * The `alert` role marks the notice as important to assistive technology, since it appears after a
 * search without the focus moving to it.
 */
const NoMatch = () => {
  const { t } = useTranslation();

  return (
    <View role="alert" style={styles.noMatch}>
      <MissingTechnicianIcon />
      <Text type="TEXT_H4" customStyle={styles.centred}>
        {t('ADD_TECHNICIAN.NO_TECHNICIAN_TITLE')}
      </Text>
      <Text customStyle={styles.centred}>{t('ADD_TECHNICIAN.NO_TECHNICIAN_DESCRIPTION')}</Text>
    </View>
  );
};

/** An owner finds a technician by code and adds them to the account, and to the installation when one is named. */
export const AddTechnician = (screen: TicketsStackProps<TicketsStackScreen.ADD_TECHNICIAN>) => {
  const { t } = useTranslation();
  // `showsResult` guards both `found` and `alreadyAssociated`. Without it, an empty `found` before
  // the first search would already read as no match.
  const { code, setCode, codeInvalid, showsResult, found, alreadyAssociated, addState, onButtonPress } =
    useAddTechnician(screen);

  // `codeInvalid` marks the field and disables the button together, so a code shown as wrong
  // cannot be submitted with that button. `addState` switches the icon and the label, while the
  // handler stays the same for both steps.
  return (
    <ScreenContainer
      header={<SimpleHeader title={t('ADD_TECHNICIAN.TITLE')} onBackPress={screen.navigation.goBack} hasBottomBorder />}
      stickyFooter={
        <ButtonFooter>
          <ButtonText leftIcon={addState ? 'add' : 'search'} disabled={codeInvalid} onPress={onButtonPress}>
            {t(addState ? 'ADD_TECHNICIAN.BUTTON_ADD' : 'ADD_TECHNICIAN.BUTTON_FIND')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <View style={styles.body}>
        <Inputs
          id="search-technician"
          type={InputTypes.SEARCH}
          placeholder={t('GLOBAL.SEARCH')}
          autoCapitalize="characters"
          value={code}
          setValue={setCode}
          isError={codeInvalid}
        />
        {showsResult && (found ? <TechnicianInfo data={found} /> : <NoMatch />)}
        {showsResult && alreadyAssociated && <NotificationCard type="warning" title={t('ADD_TECHNICIAN.BANNER')} />}
        <InfoQiroCard
          title={t('USER_PROFILE_DETAILS.TECHNICIAN_CODE')}
          subtitle={t('ADD_TECHNICIAN.INFO_DESCRIPTION')}
          hasButton={false}
          isDarkTheme={false}
          style={styles.hint}
        />
      </View>
    </ScreenContainer>
  );
};

/**
 * `body` grows to fill the screen, and the automatic top margin of `hint` then pushes the
 * information card to the bottom. When there is no match, `noMatch` takes the free space in
 * between and centres its content there.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
  noMatch: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: PADDING.SMALL },
  centred: { textAlign: 'center' },
  hint: { marginTop: 'auto', backgroundColor: COLORS.BG_TEXT_INPUTS },
});
