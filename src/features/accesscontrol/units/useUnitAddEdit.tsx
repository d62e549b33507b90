/*
 * Holds the state of the unit form and decides when it can be saved. The text fields live in a
 * draft, while the call list is read from the store; both are joined only when the unit is saved.
 * A successful save can also assign the unit to a module's button before the form closes.
 */
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { isEqual } from '../../../domain/installations/installations.equality';
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer, useBottomSheet } from '../../../ui';
import { useModule } from '../modules/useModule';
import type { VykaStackProps } from '../routes';
import { callListOf, unitRequestOf } from '../shared/requests';
import { useShownList } from '../shared/useCurrentList';
import { useDraft } from '../shared/useDraft';
import { useIsProgramming } from '../shared/useIsProgramming';
import { useUnit } from './useUnit';

/** The call list is not in the draft: whoever opens the form puts it into the store, where other screens edit it. */
export const useUnitAddEdit = ({ navigation, route }: VykaStackProps<VykaStackScreen.UNIT_ADD_EDIT>) => {
  const { device, unit, assignUnit } = route.params;
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const isProgramming = useIsProgramming(device);
  const units = useUnit({ deviceId: device.id });
  useShownList('contact');
  // Without `assignUnit` there is no module, and `save` then never calls `onEditButton`.
  const { onEditButton } = useModule({ deviceId: device.id, moduleId: assignUnit?.moduleId });
  // The call list is split off because it must not enter the draft. It serves as the state to
  // compare the store's list with.
  const { Contacts: storedContacts, ...fields } = unitRequestOf(unit);
  const { draft, edit, hasChanged } = useDraft(fields);

  const Contacts = callListOf(units.tempContactsOfUnit);
  const haveContactsChanged = !isEqual(Contacts, storedContacts);
  // The code is optional: an empty one is valid, and only a filled one is checked.
  const isCodeValid = !draft.KeyboardCode || units.checkCode(draft.KeyboardCode);
  // A unit needs a name and at least one change. For a new unit, a typed name is itself a change
  // from the empty draft.
  const canSave = !isProgramming && !!draft.Name && isCodeValid && (hasChanged || haveContactsChanged);

  // The callback runs only after the cloud has accepted the unit. After a failure the form stays
  // open with its draft.
  const save = () =>
    units.onSavePress({ ...draft, Contacts }, unit, async (unitId) => {
      // The unit is stored now, even if the button cannot be changed: a second save would add it again.
      if (assignUnit && unitId) await onEditButton(assignUnit.moduleId, assignUnit.index, unitId);
      navigation.goBack();
    });

  // The button discards the changes and leaves. The link saves if that is possible, and otherwise
  // only closes the drawer, so that the user can go on editing.
  const askToLeave = () =>
    open({
      content: (
        <GenericDrawer
          circleIcon={{ name: 'info' }}
          title={t('GLOBAL.NOT_SAVED_CHANGES')}
          description={t('VYKA_UNIT.UNIT_CHANGES_ABORT_DRAWER_DESCRIPTION')}
          buttonText={t('VYKA_UNIT.UNIT_CHANGES_ABORT_BUTTON')}
          leftButtonIcon="close"
          onButtonPress={() => {
            close();
            navigation.goBack();
          }}
          linkText={t(canSave ? 'VYKA_UNIT.UNIT_CHANGES_ABORT_LINK_BUTTON' : 'GLOBAL.CANCEL')}
          onLinkPress={() => {
            // The drawer closes before the save starts; the form itself is left by `save` once it
            // succeeds.
            close();
            if (canSave) save();
          }}
        />
      ),
    });
  const leave = haveContactsChanged ? askToLeave : undefined;
  useWayBack(leave);

  return {
    draft,
    edit,
    contacts: units.selectedContacts,
    haveContactsChanged,
    isCodeValid,
    canSave,
    save,
    leave,
    openMenu: unit && !isProgramming ? () => units.openDeleteDrawer(unit.ObjId, navigation.goBack) : undefined,
  };
};
