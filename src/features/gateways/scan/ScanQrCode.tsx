/*
 * Offers two ways to identify a device: a camera view that reads a QR code, and a form for typing
 * a keycode. Both feed `useCreateGatewayOrTransmitter`, which gets the purpose of the scan and
 * returns the handlers and the typed text. The selected tab decides which view is rendered, except
 * for a transmitter, which has the camera only. Because the typed text is held by the hook and not
 * by the form, switching tabs within this screen does not depend on the form staying mounted.
 */
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { useTranslation } from '../../../i18n/i18n';
import { CodeScanner } from '../../../platform/codeScanner';
import {
  ButtonIconText,
  COLORS,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Icon,
  Inputs,
  InputTypes,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  TabBar,
  Text,
} from '../../../ui';
import type { ScanPurpose } from './scan.types';
import { useCreateGatewayOrTransmitter } from './useCreateGatewayOrTransmitter';
import { CAMERA_TAB, useScanTabs } from './useScanTabs';

/**
 * Apart from `onPressBack` and `tabBar`, the props are passed on to the hook unchanged as the
 * purpose.
 */
interface ScanQrCodeProps extends ScanPurpose {
  type: DeviceEnum;
  onPressBack: () => void;
  /** The tabs of the screen that adds a transmitter */
  tabBar?: ReactNode;
}

/**
 * Counts letters and digits only. The connect button needs exactly this many, and the input field
 * cuts off anything beyond it.
 */
const KEYCODE_LENGTH = 16;

/** Identifies a new device by its QR code; a gateway or sub-gateway also by typing its keycode. Fills the screen. */
export const ScanQrCode = ({ onPressBack, tabBar, ...purpose }: ScanQrCodeProps) => {
  const { t } = useTranslation();
  // A screen can stay mounted below another one. This value makes the scanner inactive as long as
  // the screen is covered.
  const isFocused = useIsFocused();
  const { selectedTab, onTabPress } = useScanTabs();
  // The callback uses `cameraRef` from the result of the very call it is passed to, so it may run
  // only after the hook has returned. Its explicit `void` type keeps the inferred types from
  // depending on each other. The optional call covers the typing form, where no scanner is
  // mounted.
  const { manualCodeInsert, setManualCodeInsert, onReadCode, onManualSubmit, errorScan, cameraRef } =
    useCreateGatewayOrTransmitter({ ...purpose, onErrorCallback: (): void => cameraRef.current?.rearm() });

  const isTransmitter = purpose.type === DeviceEnum.TRANSMITTER;
  const tabs = [
    t('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_MANUAL'),
    t('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_QR'),
  ];

  // A transmitter shows the camera whatever tab is selected, with the tabs of its parent screen in
  // place of the two above. The veil comes after the scanner and before the controls, so it
  // darkens the picture but not the header, tabs or aim.
  if (isTransmitter || selectedTab === CAMERA_TAB)
    return (
      <View style={styles.camera}>
        <CodeScanner ref={cameraRef} onReadCode={onReadCode} errorScan={errorScan} isActive={isFocused} />
        <View style={styles.veil} />
        <SimpleHeader isTransparent onBackPress={onPressBack} style={styles.cameraHeader} />
        <View style={styles.cameraTabs}>
          {isTransmitter ? tabBar : <TabBar type="light" tabs={tabs} selected={selectedTab} onTabPress={onTabPress} />}
        </View>
        <Icon name="qr-outline" size={240} color="white" style={styles.aim} />
      </View>
    );

  // In the input field, hyphens and other characters are removed before the text is cut. A pasted
  // 'AB12-CD34-EF56-GH78' has 19 characters and keeps all 16 that count; cutting first would lose
  // the last three of them.
  return (
    <ScreenContainer
      needKeyboardAvoiding={false}
      header={
        <SimpleHeader
          hasBottomBorder
          onBackPress={onPressBack}
          rightItems={{ spokenName: t('GLOBAL.CANCEL'), onRightButtonPress: onPressBack }}
        />
      }
      stickyFooter={
        <ButtonIconText
          iconLeft="connect"
          disabled={manualCodeInsert.length !== KEYCODE_LENGTH}
          onPress={onManualSubmit}
          style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
        >
          {t('GLOBAL.CONNECT')}
        </ButtonIconText>
      }
    >
      <View style={styles.manual}>
        <Text type="TEXT_L6" role="heading" customStyle={styles.title}>
          {t(
            purpose.type === DeviceEnum.GATEWAY
              ? 'CONFIGURATION_DEVICE.SCANNING_SECTION.TITLE_GATEWAY'
              : 'CONFIGURATION_DEVICE.SCANNING_SECTION.TITLE_SUBGATEWAY',
          )}
        </Text>
        <TabBar tabs={tabs} selected={selectedTab} onTabPress={onTabPress} />
        <Inputs
          id="name"
          type={InputTypes.DEFAULT}
          placeholder={t('CONFIGURATION_DEVICE.SCANNING_SECTION.INPUT_PLACEHOLDER')}
          supportingText={t('CONFIGURATION_DEVICE.SCANNING_SECTION.INPUT_SUPPORTING_TEXT')}
          showSupportingText
          // Keeps the supporting text visible while the user types, too.
          showErrorWhenFocusToo
          autoCapitalize="characters"
          autoCorrect={false}
          value={manualCodeInsert}
          // Without `maxLength`, which would cut the end off a pasted keycode with hyphens. In capitals only when it is sent:
          // Android may repeat a text that the app changes while it is typed.
          setValue={(text) => setManualCodeInsert(text.replace(/[^A-Za-z\d]/g, '').slice(0, KEYCODE_LENGTH))}
        />
      </View>
    </ScreenContainer>
  );
};

/**
 * The veil fills its parent without taking part in the layout, so the header and the tabs keep
 * their places.
 */
const styles = StyleSheet.create({
  camera: { flex: 1 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.BLACK, opacity: 0.4 },
  cameraHeader: { marginTop: 15 },
  cameraTabs: { height: 46, marginTop: 20, marginHorizontal: MARGIN.DEFAULT },
  aim: { alignSelf: 'center', marginTop: 100 },
  manual: { gap: 24, paddingVertical: 24, paddingHorizontal: PADDING.DEFAULT },
  title: { textAlign: 'center' },
});
