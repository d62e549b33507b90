/*
 * Explains why a gateway did not come online and leads the user on. The error type from the route
 * selects the text, the button's label and the destination: usually the gateway's information
 * screen, or the installation when there is no device to show. Support can be reached from this
 * page in either case.
 */
import {
  routesToGateway,
  routesToInstallation,
  useRebuiltStack,
  useSupportTab,
} from '../../../app/navigation/mainStackRoutes';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { ErrorCreateGateway } from '../../../domain/enumerations/devices';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { ResultError } from '../../../ui';

const NOT_INITIALISED = 'CONFIGURATION_DEVICE.CONFIGURATION_RESULT.ERROR_LOADING_INIT_RETRY_DESCRIPTION';
const NOT_CONNECTED = 'CONFIGURATION_DEVICE.CONFIGURATION_RESULT.ERROR_LOADING_SCAN_RETRY_DESCRIPTION';

/**
 * Typed as a Record over the error enumeration, so a new error type does not compile until it has
 * a text here. The 4G errors for initialisation and connection share their texts with the errors
 * of the same kind without 4G.
 */
const REASONS: Record<ErrorCreateGateway, TranslationKey> = {
  ERROR_4G_KC_NOT_UNCLAIMED: 'CONFIGURATION_DEVICE.CONFIGURATION_RESULT.ERROR_LOADING_UNCLAIMED_RETRY_DESCRIPTION',
  ERROR_INIT: NOT_INITIALISED,
  ERROR_4G_INIT: NOT_INITIALISED,
  ERROR_CONNECTION: NOT_CONNECTED,
  ERROR_4G_CONNECTION: NOT_CONNECTED,
};

/** The result page after a gateway has not come online. Its information screen has the tools to try again. */
export const GatewayErrorInitOrConnection = ({
  route,
}: MainStackProps<MainStackScreen.GATEWAY_ERROR_INIT_OR_CONNECTION>) => {
  const { typeError, gatewayId, siteId, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const rebuildStack = useRebuiltStack();
  const openSupport = useSupportTab();
  const { getDeviceById } = useInstallation();
  // Of the five error types, only this one sends the user to the installation without looking for
  // the device.
  const isClaimed = typeError !== ErrorCreateGateway.ERROR_4G_KC_NOT_UNCLAIMED;

  const goOn = () => {
    // The device may also be missing from the store, in which case the installation is the
    // destination too.
    const device = isClaimed ? getDeviceById(gatewayId) : undefined;
    if (!device) return rebuildStack(routesToInstallation({ siteId, impersonificationUser }));
    // The information screen goes last and so ends up on top, with the gateway's own routes
    // beneath it for the way back.
    rebuildStack([
      ...routesToGateway({ device, siteId, impersonificationUser }),
      { name: MainStackScreen.GATEWAY_INFORMATION, params: { deviceId: device.id, impersonificationUser } },
    ]);
  };

  return (
    <ResultError
      title={t('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.ERROR_CONNECTION_TITLE')}
      subtitle={t(REASONS[typeError])}
      textButton={t(isClaimed ? 'GLOBAL.GO_TO_DEVICE' : 'GATEWAY_ERROR_INIT_OR_CONNECTION.BUTTON')}
      iconRightBtn="arrow-right"
      onPress={goOn}
      helper={false}
      onSupportPress={openSupport}
      footerText={t('GLOBAL.PROBLEMS')}
      textLink={t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.FOOTER_ASSISTANCE')}
      hasBottomLink={openSupport}
    />
  );
};
