/*
 * Lets the user pick a new quota for one person and save it. The person and the present quota
 * arrive as route params, so nothing is fetched here; useManageLicenses holds the choice, checks
 * it and sends it.
 */
import { StyleSheet, View } from 'react-native';
import type { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { LicensesProgressBar } from './LicensesProgressBar';
import { PersonCard } from './PersonCard';
import { QuotaField } from './QuotaField';
import type { ShareDeviceStackProps } from './routes';
import { useManageLicenses } from './useManageLicenses';

/** Changes how many remote devices a final user may use with a gateway. */
export const ManageLicenses = ({ navigation, route }: ShareDeviceStackProps<ShareDeviceScreen.MANAGE_LICENSES>) => {
  const { user, licenses } = route.params;
  const { t } = useTranslation();
  // `remoteMax` is the choice not yet saved, while the bar below keeps to the quota from the
  // route. With 2 devices on a quota of 5, choosing 3 changes the field to 3 but leaves the bar at
  // 2 of 5.
  const { remoteMax, openRemoteAccessDrawer, save } = useManageLicenses(route.params);

  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={navigation.goBack} />}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={<ButtonText onPress={save}>{t('GLOBAL.SAVE')}</ButtonText>}
    >
      <View style={styles.body}>
        <Text type="TEXT_H4" role="heading">
          {t('MANAGE_LICENSES.TITLE')}
        </Text>
        <PersonCard user={user} />
        <QuotaField quota={remoteMax} onPress={openRemoteAccessDrawer} />
        <LicensesProgressBar
          totalLicenses={licenses.maxSlots ?? 0}
          activeLicenses={licenses.claimedSlots.length}
          style={styles.bar}
        />
      </View>
    </ScreenContainer>
  );
};

/**
 * `flexGrow` lets the body fill the screen, which gives the automatic margin of the bar the free
 * space to push it to the bottom.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: MARGIN.DEFAULT, padding: PADDING.DEFAULT },
  bar: { marginTop: 'auto' },
});
