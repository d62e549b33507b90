/*
 * Shows a strip at the top of the app with the state of the connection. The provider reads the
 * app's network state and the progress of synchronisation and decides whether the bar is visible.
 * The bar animates its height and position and passes the same state on to the header as props.
 * The header derives a colour, a title and a text from it, and for a device's own network opens a
 * drawer to disconnect or contact support.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { authSelectors } from '../../account';
import { OnboardingStackScreen } from '../../account/onboarding/routes';
import { isGatewaySSID, isQiroKeySSID } from '../../domain/accessPoints';
import { useAssistance } from '../../features/support/useAssistance';
import { useTranslation } from '../../i18n/i18n';
import { DisconnectionToQiroKey } from '../../local/screens/connectionDrawers';
import { useLocalDataSyncProgress } from '../../operations/sync/LocalDataSyncProvider';
import { BOTTOM_SHEET_ID, COLORS, PADDING, Text, Touchable, touchSlop, useBottomSheet, useLoader } from '../../ui';
import { useNetwork } from '../network';
import { useAppProvider } from '../providers/AppProvider';
import { useAppSelector } from '../storeHooks';
import { useHelperToast } from '../toasts';
import { useSupportTab } from './mainStackRoutes';

/**
 * The flags are independent of each other: a phone on a device's network is both offline and in a
 * local connection. `currentWifi` is null without a network, and `syncMessage` is shown only
 * during a synchronisation.
 */
interface ConnectionHeaderProps {
  currentWifi: string | null;
  isOffline: boolean;
  isLocalConnection: boolean;
  isGatewayLocalConnection: boolean;
  syncInProgress: boolean;
  syncMessage: string;
}

// The connection bar limits the phone's text size, because the screens leave only a narrow strip for the bar.
const LARGEST_TEXT = 1.2;

/**
 * Shows whether the app works offline, with a device on site or with the cloud, and the progress of synchronisation.
 */
export const ConnectionHeader = ({
  currentWifi,
  isOffline,
  isLocalConnection,
  isGatewayLocalConnection,
  syncInProgress,
  syncMessage,
}: ConnectionHeaderProps) => {
  const { t } = useTranslation();
  const { isMaintenance } = useAppProvider();
  const isLoggedIn = useAppSelector(authSelectors.getUserLoggedIn);
  const openSupportTab = useSupportTab();
  const { dialCall } = useAssistance();
  const { genericErrorToast } = useHelperToast();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const { disconnectFromSSID } = useNetwork();
  // A pocket device and a gateway look the same in the header, so the two flags are merged.
  const isOnSite = isLocalConnection || isGatewayLocalConnection;

  // Synchronisation comes first and hides the state beneath it. Otherwise only a phone that is
  // offline and not on site gets red: with `isOffline` and `isLocalConnection` both true the dot
  // is green.
  const dotColor = () => {
    if (syncInProgress) return COLORS.YELLOW_NORMAL;
    return isOnSite || !isOffline ? COLORS.GREEN_NORMAL : COLORS.RED_DARK;
  };

  // Being online wins over a local connection, so "local" appears only when `isOffline` is true as
  // well.
  const title = () => {
    if (!isOffline) return t('INFO_CONNECTION.ONLINE_TITLE');
    return t(isOnSite ? 'INFO_CONNECTION.LOCAL_TITLE' : 'INFO_CONNECTION.OFFLINE_TITLE');
  };

  // Takes the network name as an argument, so the drawer keeps the name it was opened with even if
  // the phone changes networks meanwhile.
  const offerDisconnection = (ssid: string) => {
    // The drawer stays open under the loader and closes only after the network has been left.
    const disconnect = async () => {
      setLoader(true);
      await disconnectFromSSID(ssid);
      setLoader(false);
      close();
    };
    // Closes the drawer first, so that it does not cover the support tab. The device's network
    // stays connected.
    const goToSupport = () => {
      close();
      if (isLoggedIn && !isMaintenance) openSupportTab();
      // The login page has no support tab, and a device's Wi-Fi no internet for its page.
      else dialCall().catch(genericErrorToast);
    };

    open({
      id: BOTTOM_SHEET_ID.DISCONNECTION_TO_QIRO_KEY,
      content: <DisconnectionToQiroKey ssid={ssid} onButtonTextPress={disconnect} onButtonLinkPress={goToSupport} />,
    });
  };

  // Only the networks of devices can be left from here, not an ordinary Wi-Fi. During a
  // synchronisation the text shows progress and cannot be pressed.
  const canDisconnect = !syncInProgress && (isQiroKeySSID(currentWifi) || isGatewaySSID(currentWifi));

  // The text in the row is the synchronisation message, else the network name, else a note that no
  // device is connected. Only that last one is not underlined. The check of `currentWifi` in
  // `onPress` also narrows its type, which may be null.
  return (
    <View style={styles.row}>
      <View testID="connection-dot" style={[styles.dot, { backgroundColor: dotColor() }]} />
      {!syncInProgress && (
        <Text type="TEXT_L10" maxFontSizeMultiplier={LARGEST_TEXT}>
          {`${title()}: `}
        </Text>
      )}
      <Touchable
        disabled={!canDisconnect}
        onPress={() => currentWifi && offerDisconnection(currentWifi)}
        hitSlop={touchSlop(44, PADDING.CONNECTION_STATUS_TOP)}
        style={syncInProgress ? styles.message : styles.network}
      >
        <Text
          type="TEXT_L11"
          numberOfLines={1}
          maxFontSizeMultiplier={LARGEST_TEXT}
          customStyle={(syncInProgress || currentWifi) && styles.underlined}
        >
          {syncInProgress ? syncMessage : currentWifi || t('INFO_CONNECTION.NO_DEVICES_CONNECTED')}
        </Text>
      </Touchable>
    </View>
  );
};

/**
 * The height without the safe area at the top, which the bar adds to it.
 */
const HEIGHT = 50;
/**
 * The bar appears five times as fast as it disappears.
 */
const SHOW_MS = 100;
const HIDE_MS = 500;

/** Slides in from the top. */
const ConnectionBar = ({ isShown }: { isShown: boolean }) => {
  const { top } = useSafeAreaInsets();
  const { currentWifi, isOffline, isLocalConnection, isGatewayLocalConnection, currentScreen } = useAppProvider();
  const { localDataSyncInProgress, localDataSyncMessage } = useLocalDataSyncProgress();
  // 0 is hidden, 1 is shown.
  const [position] = useState(() => new Animated.Value(0));

  // Each change of `isShown` starts from the current position, so a bar that is still sliding out
  // turns round without a jump. The native driver cannot animate `height` and `top`, so it has to
  // stay off.
  useEffect(() => {
    const [toValue, duration] = isShown ? [1, SHOW_MS] : [0, HIDE_MS];
    Animated.timing(position, { toValue, duration, easing: Easing.out(Easing.exp), useNativeDriver: false }).start();
  }, [isShown, position]);

  const height = HEIGHT + top;
  // Maps the one animated value to a style range, which keeps height and position in step. With a
  // top inset of 20 the height runs from 0 to 70 while `top` runs from -70 to 20.
  const between = (hidden: number, shown: number) =>
    position.interpolate({ inputRange: [0, 1], outputRange: [hidden, shown] });

  return (
    <Animated.View
      testID="connection-bar"
      aria-hidden={!isShown}
      style={[styles.bar, { height: between(0, height), top: between(-height, top) }]}
    >
      {currentScreen !== OnboardingStackScreen.SPLASH_PAGE && (
        <ConnectionHeader
          currentWifi={currentWifi}
          isOffline={isOffline}
          isLocalConnection={isLocalConnection}
          isGatewayLocalConnection={isGatewayLocalConnection}
          syncInProgress={localDataSyncInProgress}
          syncMessage={localDataSyncMessage}
        />
      )}
    </Animated.View>
  );
};

/** Shows the connection bar above the screens when the app is offline or synchronises local data. */
export const HeadersProvider = ({ children }: { children: ReactNode }) => {
  const { isOffline } = useAppProvider();
  const { localDataSyncInProgress, startHide } = useLocalDataSyncProgress();
  // `startHide` overrules both reasons to show the bar, so it slides out even if the app is still
  // offline.
  const isShown = (isOffline || localDataSyncInProgress) && !startHide;

  // Most sessions never need the bar, so it mounts when it is first shown.
  const [isNeeded, setNeeded] = useState(false);
  // Setting state while rendering makes React render again at once, and the second condition stops
  // this from repeating. The flag never returns to false, because the bar must stay mounted to
  // play its way out.
  if (isShown && !isNeeded) setNeeded(true);

  // The bar comes after the children and is positioned absolutely, so it lies over the screens
  // without moving them.
  return (
    <>
      {children}
      {isNeeded && <ConnectionBar isShown={isShown} />}
    </>
  );
};

/**
 * With `box-none` the bar and the row take no touches themselves, so only their content reacts and
 * the rest goes to the screen below.
 */
const styles = StyleSheet.create({
  bar: { pointerEvents: 'box-none', position: 'absolute', left: 0, right: 0, overflow: 'hidden' },
  row: {
    pointerEvents: 'box-none',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: PADDING.CONNECTION_STATUS_TOP,
    paddingHorizontal: PADDING.DEFAULT,
    backgroundColor: COLORS.BG_GREY_LIGHT,
  },
  dot: { width: 8, height: 8, marginRight: PADDING.SMALL, borderRadius: 4 },
  network: { flexShrink: 1, maxWidth: '60%' },
  message: { flexShrink: 1, maxWidth: '80%' },
  underlined: { textDecorationLine: 'underline' },
});
