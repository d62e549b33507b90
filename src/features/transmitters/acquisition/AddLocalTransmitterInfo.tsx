/*
 * Shows the instructions that come before a board learns a transmitter, and opens the association
 * screen on "Start". The ways out come from `useAddingFlow`, and the route's params serve both
 * that hook and the next screen. Leaving resets the accessory being added, through the back
 * interceptor or through `cancel`.
 */
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useBackInterceptor } from '../../../app/navigation/useBackInterceptor';
import { useAppDispatch } from '../../../app/storeHooks';
import { installationsActions } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { SimpleHeader, Text } from '../../../ui';
import { NumeredTextCard } from '../../support/NumeredTextCard';
import { FormPage } from '../FormPage';
import { titleOfKind } from '../transmitterKinds';
import { KindCard } from './KindCard';
import { useAddingFlow } from './useAddingFlow';

/** Explains how a board learns a transmitter. */
export const AddLocalTransmitterInfo = ({
  navigation,
  route,
}: MainStackProps<MainStackScreen.ADD_LOCAL_TRANSMITTER_INFO>) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { backToAutomation, leaveUnnumberedKey, leaveItem } = useAddingFlow(route.params);

  // Shared by the back interceptor and `cancel`, so that both ways out drop the accessory data in
  // the store.
  const reset = () => dispatch(installationsActions.resetAddAccessory());
  useBackInterceptor(navigation, reset);

  // The order matters: the store is reset at once, then the phone gets time to disconnect from the
  // key, and only then is the stack rebuilt. For a Wi-Fi with another name the middle step does
  // nothing.
  const cancel = async () => {
    reset();
    await leaveUnnumberedKey();
    backToAutomation();
  };
  // The params go on unchanged, since the association screen reads the device, the kind and the
  // setup flag from them.
  const start = () => navigation.navigate(MainStackScreen.LOCAL_TRANSMITTER_ASSOCIATION, route.params);

  // The back arrow goes back one screen, while the header's action runs `cancel`, after a question
  // if an automation is being set up.
  return (
    <FormPage
      header={<SimpleHeader onBackPress={navigation.goBack} rightItems={leaveItem(cancel)} />}
      title={t('CONFIGURATION_DEVICE.INFO_RADIOCONTROL.TITLE', {
        transmitterType: t(titleOfKind(route.params.transmitterType)),
      })}
      button={{ text: t('GLOBAL.START'), onPress: start }}
    >
      <KindCard icon="radiocomando">
        <Text type="TEXT_L4">{t('CONFIGURATION_DEVICE.INFO_RADIOCONTROL.CARD_TITLE')}</Text>
        <Text>{t('CONFIGURATION_DEVICE.INFO_RADIOCONTROL.CARD_SUBTITLE')}</Text>
        <Text type="TEXT_L11">{t('CONFIGURATION_DEVICE.INFO_RADIOCONTROL.CARD_CODE')}</Text>
      </KindCard>
      <Text type="TEXT_B2" role="heading">
        {t('CONFIGURATION_DEVICE.INFO_RADIOCONTROL.SUBTITLE')}
      </Text>
      <NumeredTextCard
        number={1}
        title={t('CONFIGURATION_DEVICE.INFO_RADIOCONTROL.ITEM_ONE_TITLE')}
        subtitle={t('CONFIGURATION_DEVICE.INFO_RADIOCONTROL.ITEM_ONE_SUBTITLE')}
      />
      <NumeredTextCard number={2} title={t('CONFIGURATION_DEVICE.INFO_RADIOCONTROL.ITEM_TWO_TITLE')} />
    </FormPage>
  );
};
