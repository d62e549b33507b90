/*
 * Confirms the local connection and starts the manual configuration of the installation. If the
 * board was detected, the page names it and the button copies its data into the store before the
 * next screen opens. Otherwise the text is general and no board data is stored.
 */
import { getAutomationBoardProductName } from '../../domain/devices/modelCatalogue';
import { installationsActions } from '../../domain/installations';
import { useTranslation } from '../../i18n/i18n';
import { localActions } from '../../local/localLink';
import type { ResultsStackProps } from '../navigation/routeParams';
import { MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { useAppDispatch } from '../storeHooks';
import { SuccessPage } from './SuccessPage';

const { setAutomationData } = installationsActions;

/**
 * The result page for connecting the phone to a KEY for a new local installation. `model` is the KEY's board, if known.
 */
export const ResultConnectionLocalQiroKey = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.RESULT_CONNECTION_PAIR_LOCAL_QIRO_KEY>) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { siteId, isNewInstallation, autodetected, model } = route.params;

  const configure = () => {
    // The local state is cleared before the board's data is written and the configuration opens.
    dispatch(localActions.clearLocalState());
    // A board can be reported as detected without a `model`. Then there is nothing to copy, and
    // the subtitle is given the text for an unknown board.
    if (autodetected && model) {
      dispatch(setAutomationData({ key: 'automationClass', value: model.boardClass }));
      dispatch(setAutomationData({ key: 'automationBoardName', value: model.boardName }));
      dispatch(setAutomationData({ key: 'automationBoardProductName', value: model.boardProductName }));
      dispatch(setAutomationData({ key: 'autodetected', value: true }));
    }
    // The configuration replaces this page, so going back does not lead to it. For this local
    // installation the site's id is passed as `deviceId`.
    navigation.replace(MainStackScreen.MANUAL_CONFIGURATION, {
      isNewInstallation,
      autodetected,
      isVirtualDevice: false,
      deviceId: siteId,
      isLocalInstallation: true,
    });
  };

  const button = { textButton: t('GLOBAL.NEXT'), onPress: configure };

  return autodetected ? (
    <SuccessPage
      {...button}
      title={t('CONFIGURATION_DEVICE.CONFIRM_LOCAL_CONFIGURATION.CONFIRMED_TITLE')}
      subtitle={t('CONFIGURATION_DEVICE.CONFIRM_LOCAL_CONFIGURATION.CONFIRMED_DESCRIPTION', {
        board: getAutomationBoardProductName(model, t('GLOBAL.UNKNOWN')),
      })}
    />
  ) : (
    <SuccessPage
      {...button}
      title={t('CONFIGURATION_DEVICE.CONFIRM_CONFIGURATION.CONFIRMED_TITLE')}
      subtitle={t('CONFIGURATION_DEVICE.CONFIRM_CONFIGURATION.CONFIRMED_DESCRIPTION')}
    />
  );
};
