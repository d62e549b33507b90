/*
 * Shows version, date and note of a release that arrives complete in the route params. Nothing is
 * looked up in the catalogue, so the page doesn't change if the catalogue does.
 */
import { StyleSheet, View } from 'react-native';
import type { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { PADDING, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import type { FirmwaresStackProps } from '../routes';

/** The notes of one release. */
export const FirmwareVersionDetail = ({
  route,
  navigation,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_VERSION_DETAIL>) => {
  const { t } = useTranslation();
  // The date and the note may be missing: without a date its line is left out, and without a note
  // a translated text takes its place.
  const { fwReleaseVersion, fwReleaseDate, fwReleaseNote } = route.params.fWRelease;
  // The notes are keyed by this form of the language code. A language without a note gets the
  // replacement text, not the note of another language.
  const language = useAppSelector(settingsSelectors.getAppLanguageCodeFormattedBE);

  return (
    <ScreenContainer
      header={
        <SimpleHeader
          title={`${t('FIRMWARE_VERSIONS_LIST.FIRMWARE')} ${fwReleaseVersion}`}
          hasBottomBorder
          onBackPress={navigation.goBack}
        />
      }
    >
      <View style={styles.page}>
        <Text type="TEXT_H4" role="heading">
          {t('FIRMWARE_VERSION_DETAIL.TITLE')}
        </Text>
        {!!fwReleaseDate && <Text type="TEXT_L11">{fwReleaseDate}</Text>}
        <Text>{fwReleaseNote?.[language] ?? t('FIRMWARE_VERSION_DETAIL.EMPTY_RELEASE')}</Text>
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ page: { gap: PADDING.SMALL, padding: PADDING.DEFAULT } });
