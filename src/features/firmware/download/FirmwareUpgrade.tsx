/*
 * Lets the user download and delete firmware files and open the categories of the catalogue. The
 * catalogue, the date of the last check and the offline flag come from the store, while
 * `useFirmwareUpgrade` supplies the actions and opens the drawers. The component keeps no state of
 * its own, so the results of a download or a deletion show up here through the selectors. A card
 * leads on to a list screen and passes it the category.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { fromPathToIcon } from '../../../api/firmwares.api';
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { FirmwareCategory } from '../../../domain/enumerations/firmware';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import {
  ButtonLink,
  ButtonText,
  MARGIN,
  PADDING,
  RowSeparator,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { firmwaresSelectors } from '..';
import type { FirmwaresStackProps } from '../routes';
import { useTitleWithStage } from '../useTitleWithStage';
import { OperationPressableCard } from './OperationPressableCard';
import { useFirmwareUpgrade } from './useFirmwareUpgrade';

/**
 * The keys are plain strings because names come from the catalogue and may have no entry here;
 * `cardOf` then shows the name itself.
 */
const CATEGORY_LABELS = new Map<string, TranslationKey>([
  [FirmwareCategory.AUTOMATIONS, 'FIRMWARE_UPGRADE.DEVICES.AUTOMATIONS'],
  [FirmwareCategory.GATEWAYS, 'FIRMWARE_UPGRADE.DEVICES.GATEWAYS'],
  [FirmwareCategory.VIDEOENTRYSYSTEMS, 'FIRMWARE_UPGRADE.DEVICES.VIDEOENTRYSYSTEMS'],
]);

/** The screen to download firmware while there is internet, for installing it on sites without. */
export const FirmwareUpgrade = ({ navigation }: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_UPGRADE>) => {
  const { t } = useTranslation();
  const title = useTitleWithStage(t('FIRMWARE_UPGRADE.TITLE'));
  const categories = useAppSelector(firmwaresSelectors.getFirmwaresCategories);
  // One file marked as downloaded is enough to show the cards of all categories, including those
  // without any such file.
  const hasFiles = useAppSelector(firmwaresSelectors.firmwaresAreDownloaded);
  const lastDateCheck = useAppSelector(firmwaresSelectors.getLastDateCheck);
  // Being offline blocks the download button only; deleting files and opening a category stay
  // possible.
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const { countTitlePress, download, offerDeletion } = useFirmwareUpgrade();
  // A dash stands in while the store has no date. The slice sets the date when a catalogue
  // arrives, so a failed fetch leaves the earlier one on the screen.
  const lastCheck = lastDateCheck ? t('DATE_FORMAT.DATE_TIME', { date: new Date(lastDateCheck) }) : '-';

  // The translated label is also the title of the next screen. `categoryName` is passed
  // untranslated, because the selectors find a category by the exact name in the catalogue.
  const cardOf = (categoryName: string) => {
    const key = CATEGORY_LABELS.get(categoryName);
    const label = key ? t(key) : categoryName;
    // Automations go to a list of their own; every other category, with or without a label above,
    // shares the list of devices.
    const screen =
      categoryName === FirmwareCategory.AUTOMATIONS
        ? FirmwaresStackScreen.FIRMWARE_AUTOMATIONS_CATEGORY_LIST
        : FirmwaresStackScreen.FIRMWARE_DEVICES_LIST;
    return (
      <OperationPressableCard
        text={label}
        iconName={fromPathToIcon(categoryName)}
        onPress={() => navigation.navigate(screen, { title: label, categoryName })}
      />
    );
  };

  return (
    <ScreenContainer
      header={<SimpleHeader title={title} onTitlePress={countTitlePress} onBackPress={navigation.goBack} />}
      stickyFooter={
        <>
          <ButtonText leftIcon="download" disabled={isOffline} onPress={download}>
            {t('FIRMWARE_UPGRADE.BUTTON')}
          </ButtonText>
          <ButtonLink
            darkTheme
            leftIcon="delete"
            text={t('FIRMWARE_UPGRADE.LINK')}
            onPress={offerDeletion}
            style={styles.link}
          />
        </>
      }
      stickyFooterStyle={styles.footer}
    >
      <Text customStyle={styles.lastCheck}>{`${t('FIRMWARE_UPGRADE.LAST_DATE_CHECK')}: ${lastCheck}`}</Text>
      {hasFiles && (
        <View style={styles.cards}>
          {categories.map(({ name }, position) => (
            <Fragment key={name}>
              {position > 0 && <RowSeparator />}
              {cardOf(name)}
            </Fragment>
          ))}
        </View>
      )}
    </ScreenContainer>
  );
};

/**
 * `cards` hides its overflow so that the backgrounds of the first and last row are cut at the
 * rounded corners.
 */
const styles = StyleSheet.create({
  lastCheck: { margin: MARGIN.DEFAULT },
  cards: { marginHorizontal: MARGIN.DEFAULT, borderRadius: 8, overflow: 'hidden' },
  footer: { gap: PADDING.DEFAULT, marginHorizontal: MARGIN.DEFAULT },
  link: { alignSelf: 'center' },
});
