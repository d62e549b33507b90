/*
 * Renders the screen with the user's installations: a searchable header, a floating add button,
 * and either the rows or an empty state. What it shows comes from `useInstallations`, whose
 * `search` and `refresh` callbacks go to the header and to the pull gesture. The filters travel
 * another way: the drawer opened in the bottom sheet receives nothing but a close callback and
 * dispatches its choice to the store. A press on a row goes to `useInstallationPress`, which
 * decides whether and where to navigate.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { BottomTabStackProps } from '../../../app/navigation/routeParams';
import { type BottomTabStackScreen, MainStackScreen } from '../../../app/navigation/routes';
import type { Installation } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList, type FlashListRef } from '../../../platform/flashList';
import { RefreshControl } from '../../../platform/refreshControl';
import {
  BOTTOM_SHEET_ID,
  ButtonIcon,
  COLORS,
  FLOAT_ADD_BUTTON_VIEW_STYLE,
  FLOATING_BUTTON_SPACE,
  InfoQiroCard,
  PADDING,
  ScreenContainer,
  Separator,
  Text,
  useBottomSheet,
} from '../../../ui';
import { InstallationPressable } from '../../support/InstallationPressable';
import { MainHeader } from '../header/MainHeader';
import { InstallationsFilters } from './InstallationsFilters';
import { PressableTextButtonCard } from './PressableTextButtonCard';
import { useInstallationPress } from './useInstallationPress';
import { useInstallations } from './useInstallations';

/**
 * Kept outside the component so that the list gets the same separator type on each render; one
 * created inline would be a new type each time and be remounted.
 */
const ThinLine = () => <Separator margin={false} style={styles.line} />;

const FiltersDrawer = () => {
  const { close } = useBottomSheet();
  return <InstallationsFilters onAbortPress={close} />;
};

export const Installations = ({ navigation }: BottomTabStackProps<BottomTabStackScreen.INSTALLATIONS>) => {
  const { t } = useTranslation();
  const { open } = useBottomSheet();
  const {
    displayed,
    describe,
    hasInstallations,
    isListKnown,
    isNarrowed,
    isLoading,
    filters,
    searchText,
    search,
    refresh,
  } = useInstallations();
  const onInstallationPress = useInstallationPress(navigation);
  // Null while the empty state is rendered in place of the list, hence the `?.` in the effect
  // below.
  const list = useRef<FlashListRef<Installation>>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: scroll to the top when the search or a filter changes
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searchText, filters]);

  const openFilters = () => open({ id: BOTTOM_SHEET_ID.INSTALLATIONS_FILTERS, content: <FiltersDrawer /> });
  const addInstallation = () => navigation.navigate(MainStackScreen.CHOOSE_QIRO_KEY_TYPE);
  // One element serves both the list and the empty state, so pulling down to refresh works with no
  // installations too.
  const refreshControl = <RefreshControl refreshing={isLoading} onRefresh={refresh} />;

  // The branch depends on `hasInstallations`, not on `displayed.length`, so the list can stay
  // mounted with no rows. The result line then counts 0 with the plural key, as only exactly 1
  // takes the singular. While `isListKnown` is false, the header gets undefined instead of an
  // empty array, and the empty state leaves out its heading, so nothing claims that there are no
  // installations.
  return (
    <ScreenContainer
      darkTheme
      disableScroll
      header={
        <MainHeader
          type="installations"
          installations={isListKnown ? displayed : undefined}
          onSearch={search}
          onFilterPress={openFilters}
        />
      }
      stickyFooter={
        <ButtonIcon iconName="add" onPress={addInstallation} style={[styles.add, FLOAT_ADD_BUTTON_VIEW_STYLE]} />
      }
    >
      {isNarrowed && (
        <Text type="TEXT_L8" customStyle={styles.result}>
          {t(displayed.length === 1 ? 'INSTALLATIONS.RESULT' : 'INSTALLATIONS.RESULTS', { count: displayed.length })}
        </Text>
      )}
      {hasInstallations ? (
        <FlashList
          ref={list}
          data={displayed}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => {
            // Without a description the row renders nothing, although its item still counts in
            // `displayed.length`.
            const description = describe(item);
            return (
              description && (
                <InstallationPressable item={item} {...description} onPress={onInstallationPress} style={styles.row} />
              )
            );
          }}
          ItemSeparatorComponent={ThinLine}
          refreshControl={refreshControl}
          // Otherwise the list would follow its first row to the row's new position, away from the top.
          maintainVisibleContentPosition={{ disabled: true }}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.rows}
        />
      ) : (
        <ScrollView refreshControl={refreshControl} contentContainerStyle={styles.empty}>
          {isListKnown && !isLoading && (
            <Text type="TEXT_H4" role="heading">
              {t('INSTALLATIONS.EMPTY_STATE_TITLE')}
            </Text>
          )}
          <PressableTextButtonCard title={t('INSTALLATIONS.ADD_INSTALLATION_TITLE')} onPress={addInstallation} />
          <InfoQiroCard
            title={t('INSTALLATIONS.HELP_QIRO_TITLE')}
            subtitle={t('INSTALLATIONS.HELP_QIRO_SUBTITLE')}
            hasButton={false}
          />
        </ScrollView>
      )}
    </ScreenContainer>
  );
};

/**
 * `rows` and `empty` both end with `FLOATING_BUTTON_SPACE`, so the last content can be scrolled
 * clear of the add button.
 */
const styles = StyleSheet.create({
  add: { width: 52, height: 52 },
  result: { paddingTop: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  line: { marginHorizontal: PADDING.DEFAULT, width: 'auto', backgroundColor: COLORS.SEPARATOR },
  row: { paddingHorizontal: PADDING.DEFAULT },
  rows: { paddingBottom: FLOATING_BUTTON_SPACE },
  empty: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT, paddingBottom: FLOATING_BUTTON_SPACE },
});
