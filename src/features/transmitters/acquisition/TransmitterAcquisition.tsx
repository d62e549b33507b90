/*
 * Offers two tabs for adding a board user: learning by the board, and a typed code or a scanned
 * label, depending on the kind. The hook holds the selected tab and decides whether it needs the
 * camera. If so, the scanner replaces the whole form but keeps the tab bar, so the user can switch
 * back; otherwise "Add" leads on.
 */
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { SimpleHeader, TabBar } from '../../../ui';
import { ScanQrCode } from '../../gateways/scan/ScanQrCode';
import { FormPage } from '../FormPage';
import { useTransmitterAcquisition } from './useTransmitterAcquisition';

/**
 * A kind without an entry, such as `TRANSPONDER`, gets the transponder title given as the fallback
 * below.
 */
const TITLES: Partial<Record<TransmitterTypeEnum, TranslationKey>> = {
  [TransmitterTypeEnum.RADIO_CONTROL]: 'CONFIGURATION_DEVICE.RADIOCONTROL_ACQUISITION.TITLE_RADIOCONTROL',
  [TransmitterTypeEnum.KEYBOARD]: 'CONFIGURATION_DEVICE.RADIOCONTROL_ACQUISITION.TITLE_KEYBOARD',
};

/** Asks how to add the new board user: learnt by the board, by its scanned label or by a typed code. */
export const TransmitterAcquisition = (screen: MainStackProps<MainStackScreen.TRANSMITTER_ACQUISITION>) => {
  const { t } = useTranslation();
  const { goBack } = screen.navigation;
  // `flow` is the route's params without `indexTab`, ready to be passed to the next screen.
  const { flow, selectedTab, onTabPress, showsScanner, leaveItem, add } = useTransmitterAcquisition(screen);

  // The positions must match `LOCAL` and `MANUAL_OR_QRCODE` in the hook, which compares them with
  // the pressed index. Keyboards have a typed code in second place, the other kinds a scan.
  const tabs = [
    t('CONFIGURATION_DEVICE.RADIOCONTROL_ACQUISITION.LOCAL'),
    t(
      flow.transmitterType === TransmitterTypeEnum.KEYBOARD
        ? 'CONFIGURATION_DEVICE.RADIOCONTROL_ACQUISITION.MANUAL'
        : 'CONFIGURATION_DEVICE.RADIOCONTROL_ACQUISITION.QRCODE',
    ),
  ];
  // Built once for both layouts, so the tabs stay the same when the scanner takes over.
  const tabBar = (
    <TabBar type={showsScanner ? 'light' : 'heavy'} tabs={tabs} selected={selectedTab} onTabPress={onTabPress} />
  );

  // There is no "Add" button in this branch; the scanner gets the flow's params and carries on
  // from there itself.
  if (showsScanner) {
    return <ScanQrCode {...flow} type={DeviceEnum.TRANSMITTER} tabBar={tabBar} onPressBack={goBack} />;
  }
  return (
    <FormPage
      header={<SimpleHeader onBackPress={goBack} rightItems={leaveItem} />}
      title={t(TITLES[flow.transmitterType] ?? 'CONFIGURATION_DEVICE.RADIOCONTROL_ACQUISITION.TITLE_TRANSPONDER')}
      button={{ text: t('GLOBAL.ADD'), onPress: add }}
    >
      {tabBar}
    </FormPage>
  );
};
