/*
 * Lists installations with a switch for one technician, who arrives through the route.
 * `useTechnicianInstallations` supplies both the rows and the `toggle` that a pressed row calls
 * with its installation. The link in the header opens a legend that explains the kinds of row.
 */
import { StyleSheet, View } from 'react-native';
import type { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { fullNameOf } from '../../../domain/people';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList } from '../../../platform/flashList';
import {
  BOTTOM_SHEET_ID,
  DrawerScroll,
  PADDING,
  RowSeparator,
  ScreenContainer,
  SimpleHeader,
  Text,
  useBottomSheet,
} from '../../../ui';
import type { TicketsStackProps } from '../routes';
import { ItemInstallationTechnicianAssociation } from './ItemInstallationTechnicianAssociation';
import { useTechnicianInstallations } from './useTechnicianInstallations';

/**
 * The order here is the order in the legend. Each entry becomes part of two translation keys:
 * 'ASSOCIATED' gives `ASSOCIATED_TITLE` and `ASSOCIATED_DESCRIPTION`, so a new kind needs both
 * texts. `as const` keeps the literal types from which those keys are built.
 */
const KINDS_OF_ROW = ['ASSOCIATED', 'NOT_ASSOCIATED', 'PENDING_SUPPORT', 'ALREADY_ASSOCIATED'] as const;

const Legend = () => {
  const { t } = useTranslation();

  return (
    <DrawerScroll>
      {KINDS_OF_ROW.map((kind) => (
        <View key={kind} style={styles.explanation}>
          <Text type="TEXT_L6">{t(`MODIFY_ASSOCIATED_INSTALLATIONS_INFO.${kind}_TITLE`)}</Text>
          <Text>{t(`MODIFY_ASSOCIATED_INSTALLATIONS_INFO.${kind}_DESCRIPTION`)}</Text>
        </View>
      ))}
    </DrawerScroll>
  );
};

/** An owner chooses which installations a technician looks after; every switch takes effect at once. */
export const ModifyAssociatedInstallation = ({
  navigation,
  route,
}: TicketsStackProps<TicketsStackScreen.MODIFY_ASSOCIATED_INSTALLATIONS>) => {
  // The header shows the name as it was passed with the route, and only the identifier goes on to
  // the hook.
  const { technician } = route.params;
  const { t } = useTranslation();
  const { open } = useBottomSheet();
  const { rows, toggle } = useTechnicianInstallations(technician.id);

  // `Legend` takes no props and fetches its own translations, so the sheet can render it apart
  // from this screen.
  const showLegend = () =>
    open({
      id: BOTTOM_SHEET_ID.MODIFY_ASSOCIATED_INSTALLATIONS_INFO,
      title: t('MODIFY_ASSOCIATED_INSTALLATIONS_INFO.TITLE'),
      keepMaxHeight: true,
      content: <Legend />,
    });

  // The container does not scroll, because the list does so itself and the title is meant to stay
  // above it. `toggle` is passed without a wrapper, since a new function on each render would
  // defeat the `memo` around the rows. Rows are keyed by installation, so an installation must not
  // occur twice in `rows`.
  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={fullNameOf(technician)} onBackPress={navigation.goBack} onLinkPress={showLegend} />}
    >
      <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
        {t('MODIFY_ASSOCIATED_INSTALLATION.TITLE')}
      </Text>
      <FlashList
        data={rows}
        keyExtractor={({ installation }) => String(installation.id)}
        renderItem={({ item }) => <ItemInstallationTechnicianAssociation {...item} onPressInstallation={toggle} />}
        ItemSeparatorComponent={RowSeparator}
        ListEmptyComponent={<Text>{t('MODIFY_ASSOCIATED_INSTALLATION.NO_INSTALLATIONS')}</Text>}
        contentContainerStyle={styles.rows}
      />
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  title: { padding: PADDING.DEFAULT },
  rows: { paddingHorizontal: PADDING.DEFAULT },
  explanation: { gap: 4, paddingHorizontal: PADDING.DEFAULT, paddingBottom: 20 },
});
