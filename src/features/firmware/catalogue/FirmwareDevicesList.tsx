/*
 * Lists the devices of a firmware category by product name and opens the versions of the one
 * pressed. The route names the category and the boards to show, `devicesOf` turns them into rows,
 * and the title of a row becomes the title of the next screen. That screen looks the device up by
 * `deviceName`, which is why the name travels with the title.
 */
import { useMemo } from 'react';
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { FlashList } from '../../../platform/flashList';
import { ScreenContainer, SimpleHeader } from '../../../ui';
import { getFirmwaresCategory } from '../firmwares.selectors';
import type { FirmwaresStackProps } from '../routes';
import { CatalogueRow } from './CatalogueRow';
import { devicesOf } from './catalogueRows';

export const FirmwareDevicesList = ({
  route,
  navigation,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_DEVICES_LIST>) => {
  const { categoryName, boardNames } = route.params;
  const category = useAppSelector((state) => getFirmwaresCategory(state, categoryName));
  const deviceModels = useAppSelector(installationsSelectors.getDeviceModels);
  // With `boardNames` undefined, `devicesOf` keeps the whole category.
  const devices = useMemo(() => devicesOf(category, deviceModels, boardNames), [category, deviceModels, boardNames]);

  // The list scrolls by itself. Inside another scrolling container it could not limit itself to
  // the visible rows.
  return (
    <ScreenContainer disableScroll header={<SimpleHeader title={route.params.title} onBackPress={navigation.goBack} />}>
      <FlashList
        data={devices}
        keyExtractor={({ deviceName }) => deviceName}
        renderItem={({ item: { deviceName, title, icon } }) => (
          <CatalogueRow
            icon={icon}
            text={title}
            onPress={() =>
              navigation.navigate(FirmwaresStackScreen.FIRMWARE_VERSIONS_LIST, { title, categoryName, deviceName })
            }
          />
        )}
      />
    </ScreenContainer>
  );
};
