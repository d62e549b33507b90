/*
 * Lists the pages of a display module's message, each with the number of its filled rows. The
 * message is one flat list of lines in the module's `config`, which `pagesOf` cuts into pages. A
 * press opens the editor with the page's index added to the route's params, and the header's
 * button hands the deletion of all pages to `askToClear`.
 */
import { StyleSheet, View } from 'react-native';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  Chip,
  COLORS,
  chipVariantOf,
  Icon,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
  Touchable,
} from '../../../ui';
import type { VykaStackProps } from '../routes';
import { useShownList } from '../shared/useCurrentList';
import { useClearDrawer } from './useClearDrawer';
import { useModule } from './useModule';
import { pagesOf } from './welcomePages';

/**
 * One page of the list. `page` counts from 0 and is shown from 1, so page 0 is labelled 1.
 */
const PageRow = ({ page, rows, onPress }: { page: number; rows: string[]; onPress: () => void }) => {
  const { t } = useTranslation();
  // Empty strings are dropped: the rows "Hi", "", "Bob", "" count as 2. A count of exactly 1 has
  // its own text, and 0 takes the plural one.
  const filled = rows.filter(Boolean).length;

  // The line is drawn above each row but the first, so none appears at the block's top or bottom
  // edge.
  return (
    <Touchable onPress={onPress} style={[styles.row, page > 0 && styles.belowLine]}>
      <Text type="TEXT_L7" customStyle={styles.label}>
        {t('VYKA_MODULE_WELCOME_MSG.HEADER', { num: page + 1 })}
      </Text>
      <Chip variant={chipVariantOf(filled)}>
        {filled === 1 ? t('VYKA_MODULE_WELCOME_MSG.ROW') : t('VYKA_MODULE_WELCOME_MSG.ROWS', { num: filled })}
      </Chip>
      <Icon name="forward" size="big" color="black" />
    </Touchable>
  );
};

/** The pages of the message that a display module shows. */
export const ModuleWelcomeMsg = ({
  navigation,
  route: { params },
}: VykaStackProps<VykaStackScreen.MODULE_WELCOME_MSG>) => {
  const { device, moduleId } = params;
  const { t } = useTranslation();
  const askToClear = useClearDrawer();
  useShownList('module');
  const { module, onDeleteAllPage } = useModule({ deviceId: device.id, moduleId });
  // An unknown module, or one without a message, is treated as an empty list. The index is stored
  // with the rows because it serves as key, label and route param. A message of six lines gives
  // page 0 with four rows and page 1 with two.
  const pages = pagesOf(module?.config.WelcomeMsg ?? []).map((rows, page) => ({ rows, page }));

  // The deletion is passed on as a function, so the press on the header's button does not itself
  // carry it out.
  const clearAll = () =>
    askToClear('VYKA_MODULE_WELCOME_MSG.CLEAR_PAGES_TITLE', 'VYKA_MODULE_WELCOME_MSG.CLEAR_PAGES_DESCRIPTION', () =>
      onDeleteAllPage(moduleId),
    );

  return (
    <ScreenContainer
      header={
        <SimpleHeader
          title={t('VYKA_MODULE_WELCOME_MSG.TITLE')}
          onBackPress={navigation.goBack}
          rightItems={{ icon: 'more', onRightButtonPress: clearAll }}
        />
      }
    >
      <View style={styles.block}>
        {pages.map(({ rows, page }) => (
          <PageRow
            key={page}
            page={page}
            rows={rows}
            onPress={() => navigation.navigate(VykaStackScreen.MODULE_WELCOME_MSG_PAGE, { ...params, page })}
          />
        ))}
      </View>
    </ScreenContainer>
  );
};

/**
 * The label's `flex` takes the spare width, which pushes the chip and the arrow to the right edge.
 */
const styles = StyleSheet.create({
  block: {
    margin: MARGIN.DEFAULT,
    paddingHorizontal: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  belowLine: { borderTopWidth: 1, borderTopColor: COLORS.SEPARATOR },
  label: { flex: 1 },
});
