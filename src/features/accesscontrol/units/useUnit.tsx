import { useMemo } from 'react';
import { ResponseCodes } from '../../../api/responseCodes';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import type { VykaContact, VykaContactOfUnit, VykaUnit, VykaUnitRequest } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer, useBottomSheet } from '../../../ui';
import { MAX_UNIT_NUMBER, vykaActions, vykaAsync, vykaSelectors } from '../data';
import { fetchList } from '../data/fetchList';
import { checkCallCode } from '../shared/codeRules';
import { unitRequestOf } from '../shared/requests';
import { byName, useSearch } from '../shared/search';
import { useDeleteDrawers, useDeleteMenu } from '../shared/useDeleteDrawers';
import { useRecordChanges } from '../shared/useRecordChanges';
import { mergeUnit } from './mergeUnit';

/** The units that a panel calls, such as flats and offices, and the call list of the unit that is being edited. */
export const useUnit = ({ deviceId: gatewayId }: { deviceId: number }) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const openMenu = useDeleteMenu();
  const [unitList, onFilterList] = useSearch(useAppSelector(vykaSelectors.unit.getUnitList), byName);
  const contactList = useAppSelector(vykaSelectors.contact.getContactList);
  const tempContactsOfUnit = useAppSelector(vykaSelectors.unit.getTempContactsOfUnit);
  const { refresh, apply, applyEdit } = useRecordChanges('unit');

  const selectedContacts = useMemo(
    () => tempContactsOfUnit.flatMap(({ ContactId }) => contactList.find(({ ObjId }) => ObjId === ContactId) ?? []),
    [tempContactsOfUnit, contactList],
  );

  /** The cloud refuses a call list with a contact that others have deleted, so the contact leaves the form. */
  const dropDeletedContacts = async () => {
    await dispatch(fetchList('contact'));
    const { contact, unit } = getState().vyka;
    const isHeld = ({ ContactId }: VykaContactOfUnit) => contact.data.some(({ ObjId }) => ObjId === ContactId);
    if (contact.isCurrent) dispatch(vykaActions.setTempContactsOfUnit(unit.tempContactsOfUnit.filter(isHeld)));
  };

  /**
   * `unit` is the unit as it was when the form was opened, or undefined for a new one. `onSaved` gets the unit's
   * identifier.
   */
  const onSavePress = async (form: VykaUnitRequest, unit?: VykaUnit, onSaved?: (unitId?: string) => void) => {
    if (!unit) {
      const adding = dispatch(vykaAsync.addUnit({ gatewayId, body: form }));
      if (await apply(() => adding)) onSaved?.(await adding.unwrap());
      else await dropDeletedContacts();
      return;
    }
    const edit = (held: VykaUnit) => {
      const body = mergeUnit(form, unitRequestOf(unit), unitRequestOf(held));
      if (body.Contacts.length > MAX_UNIT_NUMBER) throw { code: ResponseCodes.RESP_CODE_FIELD_BU_ERROR_MEMORY_FULL };
      return dispatch(vykaAsync.editUnit({ gatewayId, unitId: unit.ObjId, body }));
    };
    if (!(await applyEdit(unit.ObjId, edit, () => onSaved?.(unit.ObjId)))) await dropDeletedContacts();
  };

  /** Deletes one unit, or all of them when `unitId` is undefined. */
  const deleteUnit = (unitId?: string) =>
    apply(() =>
      unitId === undefined
        ? dispatch(vykaAsync.deleteUnits({ gatewayId }))
        : dispatch(vykaAsync.deleteUnit({ gatewayId, unitId })),
    );

  /** Removes one entry from the call list, or all when `index` is undefined. Saving the unit sends the change. */
  const openDeleteContactOfUnitDrawer = (index?: number, onDeleted?: () => void) => {
    const remove = () => {
      dispatch(
        index === undefined ? vykaActions.clearTempContactsOfUnit() : vykaActions.removeTempContactOfUnitByIndex(index),
      );
      close();
      onDeleted?.();
    };
    openMenu(remove, index === undefined ? 'GLOBAL.DELETE_ALL' : undefined);
  };

  return {
    ...useDeleteDrawers(deleteUnit, { all: 'VYKA_UNIT.DELETE_ALL', confirmAll: 'VYKA_UNIT.DELETE_ALL_CONFIRM' }),
    loader: useAppSelector(vykaSelectors.unit.getUnitLoader),
    counters: useAppSelector(vykaSelectors.unit.getUnitCounters),
    unitList,
    contactList,
    tempContactsOfUnit,
    selectedContacts,
    onFilterList,
    fetchUnits: refresh,
    checkCode: checkCallCode,
    onSavePress,
    deleteUnit,
    openDeleteContactOfUnitDrawer,

    addSelectedContacts: (contacts: VykaContact[]) => {
      for (const { ObjId } of contacts) dispatch(vykaActions.addTempContactOfUnit({ ContactId: ObjId }));
    },

    openInfoDrawer: () =>
      open({
        content: (
          <GenericDrawer
            circleIcon={{ name: 'group' }}
            title={t('VYKA_UNIT.INFO_MAX_CONTACT_TITLE')}
            description={t('VYKA_UNIT.INFO_MAX_CONTACT_DESCRIPTION')}
          />
        ),
      }),
  };
};
