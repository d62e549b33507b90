/*
 * Gathers what the tag screens need into one object: the stored list, saving and deleting, the
 * tags being read, and the drawers. Tags that were read live in the store and are shared by the
 * screens, but the reading loop and the scan pause belong to each call of the hook. A screen must
 * therefore start and stop a reading through the same call.
 */
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import type { VykaTag, VykaTagRequest } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { vykaAsync, vykaSelectors } from '../data';
import { useActionsOf } from '../shared/actions';
import { checkTagCode, TAG_CODE_LENGTH } from '../shared/codeRules';
import { codeRequestOf } from '../shared/requests';
import { byDescription, useSearch } from '../shared/search';
import { useDeleteDrawers } from '../shared/useDeleteDrawers';
import { useRecordChanges } from '../shared/useRecordChanges';
import { mergeEdit } from '../validity/mergeEdit';
import { useTagAcquisition } from './useTagAcquisition';
import { useTagDrawers } from './useTagDrawers';

/** The RFID tags of an access-control gateway, and the tags that are being added. */
export const useTag = ({ deviceId: gatewayId }: { deviceId: number }) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const [tagList, onFilterList] = useSearch(useAppSelector(vykaSelectors.tag.getTagList), byDescription);
  const { refresh, apply, applyEdit } = useRecordChanges('tag');

  /** `tag` is the tag as it was when the form was opened, or undefined for a new one. */
  const onSavePress = (form: VykaTagRequest, tag?: VykaTag, onSaved?: () => void) => {
    // Without a tag there is nothing to merge with, so the form is sent as it is.
    if (!tag) return apply(() => dispatch(vykaAsync.addTag({ gatewayId, body: form })), onSaved);
    const edit = (held: VykaTag) => {
      // The merge gets three states: the form, the tag as it was opened, and the one `applyEdit`
      // hands over. `codeRequestOf` brings both tags into the form's shape first, so that they can
      // be compared field by field.
      const body = mergeEdit(form, codeRequestOf(tag), codeRequestOf(held));
      return dispatch(vykaAsync.editTag({ gatewayId, tagId: tag.ObjId, body }));
    };
    return applyEdit(tag.ObjId, edit, onSaved);
  };

  /** Deletes one tag, or all of them when `tagId` is undefined. */
  const deleteTag = (tagId?: string) =>
    apply(() =>
      tagId === undefined
        ? dispatch(vykaAsync.deleteTags({ gatewayId }))
        : dispatch(vykaAsync.deleteTag({ gatewayId, tagId })),
    );

  // The object is new at each render, so effects should depend on single members such as
  // `setTags`. Names written out after the spreads win over equal ones from them.
  return {
    ...useTagAcquisition(gatewayId),
    ...useTagDrawers(),
    ...useActionsOf('tags'),
    ...useDeleteDrawers(deleteTag, {
      one: 'VYKA_TAG.DELETE',
      all: 'VYKA_TAG.DELETE_ALL',
      confirmAll: 'VYKA_TAG.DELETE_ALL_CONFIRM',
    }),
    loader: useAppSelector(vykaSelectors.tag.getTagLoader),
    counters: useAppSelector(vykaSelectors.tag.getTagCounters),
    tagList,
    onFilterList,
    fetchTags: refresh,
    checkCode: checkTagCode,
    badCodeLabel: () => t('VYKA_TAG.MESSAGE_CODE', TAG_CODE_LENGTH),
    onSavePress,
    deleteTag,
  };
};
