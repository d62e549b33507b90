/*
 * Lists the scenarios held in the store, or a picture with advice when there are none. A press on
 * a row passes only the scenario's id to the detail screen, which looks the rest up again.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { ScenariosStackScreen } from '../../../app/navigation/featureRoutes';
import type { Scenario } from '../../../domain/records/notices';
import { useTranslation } from '../../../i18n/i18n';
import {
  CircleIcon,
  COLORS,
  EmptySearch,
  Icon,
  PADDING,
  RowSeparator,
  ScreenContainer,
  SimpleHeader,
  Text,
  Touchable,
} from '../../../ui';
import type { ScenariosStackProps } from './routes';
import { useScenarios } from './useScenarios';

/**
 * The name takes all the free width, which keeps the arrow at the right edge, and is cut after two
 * lines.
 */
const ScenarioPressable = ({ item, onPress }: { item: Scenario; onPress: () => void }) => (
  <Touchable onPress={() => onPress()} style={styles.row}>
    <CircleIcon name="scenarios" color="black" style={styles.disc} />
    <Text type="TEXT_L5" numberOfLines={2} customStyle={styles.name}>
      {item.name}
    </Text>
    <Icon name="forward" color="black" />
  </Touchable>
);

export const ScenariosList = ({ navigation }: ScenariosStackProps<ScenariosStackScreen.SCENARIOS_LIST>) => {
  const { t } = useTranslation();
  // Called without an id, since only the list is used here. This screen starts no fetch, so a list
  // that has not been fetched looks the same as an empty one.
  const { scenarios } = useScenarios();

  // The container's own scrolling is off because `FlatList` scrolls by itself; inside a scroll
  // view of the same direction it could no longer render just the visible rows.
  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={t('GLOBAL.SCENARIOS')} onBackPress={navigation.goBack} />}
    >
      {scenarios.length ? (
        <FlatList
          data={scenarios}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <ScenarioPressable
              item={item}
              onPress={() => navigation.navigate(ScenariosStackScreen.SCENARIO_INFO_DETAIL, { scenarioId: item.id })}
            />
          )}
          ItemSeparatorComponent={RowSeparator}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
        />
      ) : (
        <View style={styles.empty}>
          <EmptySearch text={t('SCENARIO_LIST.NO_SCENARIO_SUBTITLE')} style={styles.picture} />
          <Text customStyle={styles.advice}>{t('SCENARIO_LIST.NO_SCENARIO_DESCRIPTION')}</Text>
        </View>
      )}
    </ScreenContainer>
  );
};

/**
 * `picture` keeps the image at its natural height, so that `empty` can centre image and advice
 * together as one group.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: PADDING.DEFAULT },
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.DEFAULT, paddingVertical: PADDING.DEFAULT },
  disc: { width: 40, height: 40 },
  name: { flex: 1 },
  empty: { flex: 1, justifyContent: 'center', padding: PADDING.DEFAULT },
  picture: { flexGrow: 0, flexBasis: 'auto' },
  advice: { textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_4 },
});
