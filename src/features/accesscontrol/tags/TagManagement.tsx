/*
 * Shows the stored tags with search, counters and refresh, and is where adding and editing begin.
 * A row opens the form with its tag, while the add button first asks for the way of acquiring and
 * opens the form without one. While the device is programming, adding and deleting all are
 * withheld, but rows can still be opened.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { chipVariantOf } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { AccessList, percentageOf } from '../shared/AccessList';
import { countActions } from '../shared/actions';
import { ItemWithChip } from '../shared/ItemWithChip';
import { useIsProgramming } from '../shared/useIsProgramming';
import { useTag } from './useTag';

export const TagManagement = ({ navigation, route }: VykaStackProps<VykaStackScreen.TAG_MANAGEMENT>) => {
  const { device, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const isProgramming = useIsProgramming(device);
  const { tagList, counters, loader, fetchTags, onFilterList, openDeleteAllDrawer, openAddDrawer, setTags } = useTag({
    deviceId: device.id,
  });

  // Empties the list of tags read but not saved whenever this screen gets focus, so an abandoned
  // run does not leak into the next one.
  useFocusEffect(useCallback(() => setTags([]), [setTags]));

  // No `tag` is passed, which is how the form knows that it is creating one.
  const add = () =>
    openAddDrawer((acquireType) =>
      navigation.navigate(VykaStackScreen.TAG_ADD_EDIT, { device, acquireType, impersonificationUser }),
    );

  return (
    <AccessList
      header={{
        device,
        title: t('VYKA_TAG.TITLE'),
        description: t('VYKA_TAG.CARDS', { num: counters.current }),
        totalPercentage: t('VYKA_TAG.TOTAL', { num: counters.max }),
        progressPercentage: percentageOf(counters),
        onSearch: onFilterList,
        // The callback is there even while programming; it then does nothing, as `&&` stops before
        // the drawer is opened.
        hasDots: () => !isProgramming && openDeleteAllDrawer(),
      }}
      name="tag"
      items={tagList}
      keyOf={({ ObjId }) => ObjId}
      renderRow={(tag) => (
        <ItemWithChip
          title={tag.Description}
          description={t('VYKA_TAG.CODE', { num: tag.Code })}
          chip={t('VYKA_TAG.ACTIONS', { num: countActions(tag) })}
          variantChip={chipVariantOf(countActions(tag))}
          onPress={() => navigation.navigate(VykaStackScreen.TAG_ADD_EDIT, { device, tag, impersonificationUser })}
        />
      )}
      emptyText={t('VYKA_TAG.EMPTY_LIST')}
      isLoading={loader}
      onRefresh={fetchTags}
      onAdd={isProgramming ? undefined : add}
    />
  );
};
