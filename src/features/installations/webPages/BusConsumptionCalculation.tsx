/*
 * Shows a remote page inside the app and explains it in a drawer. The drawer opens unasked when
 * the screen mounts, as long as a flag in the settings is unset, and again whenever the header's
 * link is pressed. Its own link sets that flag, after which the screen no longer opens the drawer
 * by itself.
 */
import { useEffect, useEffectEvent } from 'react';
import { QIRO_CONNECT_PATHS } from '../../../api/paths';
import { useEnvironment } from '../../../app/environment/useEnvironment';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { settingsActions, settingsSelectors } from '../../../app/settings';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer, ScreenContainer, SimpleHeader, useBottomSheet } from '../../../ui';
import { WebPage } from './WebPage';

/** The maker's web page that calculates the consumption of the accessories on an automation's BUS. */
export const BusConsumptionCalculation = ({
  navigation,
}: MainStackProps<MainStackScreen.BUS_CONSUMPTION_CALCULATION>) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { open, close } = useBottomSheet();
  const { qiroLinkBaseUrl } = useEnvironment();
  const language = useAppSelector(settingsSelectors.getAppLanguageCodeFormattedBE);
  const isUnderstood = useAppSelector(settingsSelectors.isBusConsumptionCalculationDontShow);

  // In this screen only the drawer's link sets the flag. A drawer closed in another way leaves it
  // unset, so the next mount explains again.
  const stopExplaining = () => {
    dispatch(settingsActions.setBusConsumptionCalculationDontShow(true));
    close();
  };

  // The content is built when the drawer opens, with the flag as it was in the render that made
  // this function. Once the flag is set, a drawer opened from the header gets no link handler.
  const explain = () =>
    open({
      content: (
        <GenericDrawer
          circleIcon={{ name: 'energy-saving' }}
          title={t('BUS_CONSUMPTION_CALCULATION.TITLE')}
          description={t('BUS_CONSUMPTION_CALCULATION.DESCRIPTION')}
          subDescription={t('BUS_CONSUMPTION_CALCULATION.SUB_DESCRIPTION')}
          thirdDescription={t('BUS_CONSUMPTION_CALCULATION.THIRD_DESCRIPTION')}
          linkText={t('BUS_CONSUMPTION_CALCULATION.LINK_TEXT')}
          onLinkPress={isUnderstood ? undefined : stopExplaining}
        />
      ),
    });

  // The effect event runs the latest `explain` without being a dependency. `explain` is a new
  // function in each render, so listing it would open the drawer again after each render.
  const explainUnasked = useEffectEvent(explain);
  useEffect(() => {
    if (!isUnderstood) explainUnasked();
  }, [isUnderstood]);

  return (
    <ScreenContainer
      disableScroll
      header={
        <SimpleHeader
          title={t('QIRO_HUB.BUS_CONSUMPTION_CALCULATION')}
          onBackPress={navigation.goBack}
          onLinkPress={explain}
          hasBottomBorder
        />
      }
    >
      <WebPage address={qiroLinkBaseUrl + QIRO_CONNECT_PATHS.BUS_CALCULATION(language)} incognito />
    </ScreenContainer>
  );
};
