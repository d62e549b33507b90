/*
 * Lists the tags waiting in the store and lets the user change that list before saving it.
 * Renaming and removing write a new array back through `setTags`, and nothing is sent until the
 * footer button runs `onMultipleAdd`. When some tags are refused, the screen stays open with just
 * those, so the user can change or drop them and press again.
 */
import { StyleSheet } from 'react-native';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList } from '../../../platform/flashList';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  MARGIN,
  PADDING,
  ProgressHeader,
  RowSeparator,
  ScreenContainer,
  Text,
} from '../../../ui';
import type { VykaStackProps } from '../routes';
import { ItemTag } from './ItemTag';
import { useTag } from './useTag';
import { leaveForList, leaveForOpener, RECAP_STEP, TOTAL_STEPS } from './wizard';

/** The tags that were read: to be renamed or dropped, and then saved together. */
export const TagAddRecap = ({ navigation, route: { params } }: VykaStackProps<VykaStackScreen.TAG_ADD_RECAP>) => {
  const { t } = useTranslation();
  const { tags, setTags, onMultipleAdd, onAbortPress, openEditDescriptionDrawer, openRemoveTagDrawer } = useTag({
    deviceId: params.device.id,
  });

  // Rows are addressed by position, and the array is copied rather than changed, since it belongs
  // to the store. Renaming index 1 of three tags replaces the second object and keeps the other
  // two as they are.
  const rename = (index: number) =>
    openEditDescriptionDrawer(tags[index].Description, (Description) =>
      setTags(tags.map((tag, at) => (at === index ? { ...tag, Description } : tag))),
    );
  // Removing index 1 of A, B, C leaves A and C. Their descriptions are not renumbered. Once the
  // list is empty, the footer button is disabled.
  const remove = (index: number) => openRemoveTagDrawer(() => setTags(tags.filter((_, at) => at !== index)));

  // The outer scroll is off because the list scrolls by itself. `Code` can serve as the key, since
  // `nextTag` refuses a code that is already in the list and this screen does not edit codes.
  return (
    <ScreenContainer
      disableScroll
      needKeyboardAvoiding={false}
      header={
        <ProgressHeader
          step={RECAP_STEP}
          totalStep={TOTAL_STEPS}
          onPressBack={navigation.goBack}
          onPressAbort={() => onAbortPress(() => leaveForList(navigation, params, RECAP_STEP))}
        />
      }
      stickyFooter={
        <ButtonText
          disabled={!tags.length}
          onPress={() => onMultipleAdd(() => leaveForOpener(navigation, params, RECAP_STEP))}
          style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
        >
          {t('VYKA_TAG.RECAP_BUTTON')}
        </ButtonText>
      }
    >
      <Text type="TEXT_L6" role="heading" customStyle={styles.title}>
        {t('VYKA_TAG.RECAP_TITLE')}
      </Text>
      <FlashList
        data={tags}
        keyExtractor={({ Code }) => Code}
        renderItem={({ item, index }) => (
          <ItemTag
            description={item.Description}
            code={item.Code}
            onEditPress={() => rename(index)}
            onDeletePress={() => remove(index)}
          />
        )}
        ItemSeparatorComponent={RowSeparator}
        contentContainerStyle={styles.rows}
      />
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  title: { marginTop: 24, marginBottom: MARGIN.SMALL, marginHorizontal: MARGIN.DEFAULT },
  rows: { paddingHorizontal: PADDING.DEFAULT },
});
