/*
 * Lists the kinds of automation within one firmware category and opens the device list for the one
 * pressed. The category and the device models come from the store, and `kindsOf` groups the boards
 * by kind. The next screen receives the board names of the group and uses them as its filter.
 */
import { useMemo } from 'react';
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { i18n, useTranslation } from '../../../i18n/i18n';
import { ScreenContainer, SimpleHeader } from '../../../ui';
import { getFirmwaresCategory } from '../firmwares.selectors';
import type { FirmwaresStackProps } from '../routes';
import { CatalogueRow } from './CatalogueRow';
import { kindsOf } from './catalogueRows';

/** The kinds of automation that the catalogue has firmware for. */
export const FirmwareAutomationsCategoryList = ({
  route,
  navigation,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_AUTOMATIONS_CATEGORY_LIST>) => {
  const { t } = useTranslation();
  const { categoryName } = route.params;
  const category = useAppSelector((state) => getFirmwaresCategory(state, categoryName));
  const deviceModels = useAppSelector(installationsSelectors.getDeviceModels);
  // `kindsOf` builds new objects on each call, so its result is kept until the category or the
  // models change.
  const kinds = useMemo(() => kindsOf(category, deviceModels), [category, deviceModels]);

  return (
    <ScreenContainer header={<SimpleHeader title={route.params.title} onBackPress={navigation.goBack} />}>
      {kinds.map(({ kind, icon, boardNames }) => {
        // A kind can be a bare class number, for which there may be no translation. The title then
        // lists the boards: C and A become "C, A".
        const key = `DEVICES.${kind}`;
        const title = i18n.exists(key) ? t(key) : boardNames.join(', ');
        const open = () =>
          navigation.navigate(FirmwaresStackScreen.FIRMWARE_DEVICES_LIST, { title, categoryName, boardNames });
        return <CatalogueRow key={kind} icon={icon} text={title} onPress={open} />;
      })}
    </ScreenContainer>
  );
};
