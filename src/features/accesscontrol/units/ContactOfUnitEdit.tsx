/*
 * Edits when one entry of a unit's call list is valid. useValidity holds the edited rule and
 * window and supplies the props of the form below the card. Applying writes the entry to the
 * temporary list in the store and goes back; nothing is sent to the gateway here.
 */
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppDispatch } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { vykaActions } from '../data';
import type { VykaStackProps } from '../routes';
import { AccessForm, FormSection } from '../shared/AccessForm';
import { useValidity } from '../validity/useValidity';
import { VykaAccessControlForm, VykaAccessControlFormType } from '../validity/VykaAccessControlForm';
import { ContactOfUnitCard } from './ContactOfUnitCard';
import { useUnit } from './useUnit';

/** The form of an entry in a unit's call list: when the unit's calls reach the contact. */
export const ContactOfUnitEdit = ({ navigation, route }: VykaStackProps<VykaStackScreen.CONTACT_OF_UNIT_EDIT>) => {
  // The index is the entry's place in the temporary list. Both editing and deleting go by it, so
  // it must still point to the same entry when they run.
  const { device, contact, contactOfUnit, index } = route.params;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { openDeleteContactOfUnitDrawer } = useUnit({ deviceId: device.id });
  const { validity, isWindowValid, hasValidityChanged, followsGrowth, formProps } = useValidity(
    contactOfUnit,
    undefined,
    t('VYKA_UNIT.ALWAYS_ENABLED_CALL_FORWARDING'),
  );

  // Builds the entry anew from the contact's id and the edited validity instead of copying the old
  // one, so other fields of the opened entry are not carried over.
  const apply = () => {
    const edited = { ContactId: contactOfUnit.ContactId, ...validity };
    dispatch(vykaActions.editTempContactOfUnitByIndex({ index, contactOfUnit: edited }));
    navigation.goBack();
  };

  return (
    <AccessForm
      title={t('VYKA_CONTACT.EDIT_TITLE')}
      onMore={() => openDeleteContactOfUnitDrawer(index, navigation.goBack)}
      buttonText={t('GLOBAL.EDIT')}
      canSave={hasValidityChanged && isWindowValid}
      onSave={apply}
      followsGrowth={followsGrowth}
    >
      <FormSection title={t('VYKA_CONTACT.DATA')}>
        <ContactOfUnitCard contact={contact} unitContact={contactOfUnit} hideChip />
      </FormSection>
      <VykaAccessControlForm type={VykaAccessControlFormType.CALL_FORWARDING} {...formProps} />
    </AccessForm>
  );
};
