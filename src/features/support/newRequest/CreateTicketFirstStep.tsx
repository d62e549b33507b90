/*
 * Collects the description of a problem and, optionally, a device, then hands both to the second
 * step. The note is local state, while the chosen device is held by the hook of the device drawer.
 * The site and the technician arrive as route params and travel on unchanged, so the second step
 * has everything it needs to build the request. Nothing is sent from here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { fullNameOf } from '../../../domain/people';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonFooter,
  ButtonText,
  Inputs,
  InputTypes,
  MARGIN,
  PADDING,
  ProgressHeader,
  ScreenContainer,
  Text,
} from '../../../ui';
import { useAddNewDeviceDrawer } from '../../gateways/addDevice/useAddNewDeviceDrawer';
import type { TicketsStackProps } from '../routes';

/** An owner describes the problem, and may name the device that has it. */
export const CreateTicketFirstStep = ({
  navigation,
  route,
}: TicketsStackProps<TicketsStackScreen.CREATE_TICKET_FIRST_STEP>) => {
  const { siteId, technician } = route.params;
  const { t } = useTranslation();
  const [note, setNote] = useState('');
  // The hook both opens the drawer and returns the choice made in it. The site takes the place of
  // a device here, which is why its id is passed as `deviceId` together with `isInstallation`.
  const { openAddNewDeviceTreeDrawer, deviceSelected } = useAddNewDeviceDrawer({
    navigation,
    deviceId: siteId,
    isInstallation: true,
  });

  // Without a choice `deviceId` is undefined, and the second step then leaves `DeviceIds` out of
  // the request. This screen stays mounted under the next one, so going back finds the note and
  // the device as they were.
  const goOn = () =>
    navigation.navigate(TicketsStackScreen.CREATE_TICKET_SECOND_STEP, {
      siteId,
      note,
      deviceId: deviceSelected?.Id,
      technician,
    });

  // The note is the one required input: the button is disabled while it is empty, and a missing
  // device does not block it.
  return (
    <ScreenContainer
      header={
        <ProgressHeader
          title={t('CREATE_TICKET_FIRST_STEP.TITLE')}
          step={1}
          totalStep={2}
          onPressBack={navigation.goBack}
          hasAbortButton={false}
        />
      }
      stickyFooter={
        <ButtonFooter>
          <ButtonText disabled={!note} onPress={goOn}>
            {t('GLOBAL.NEXT')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <View style={styles.body}>
        <Text>{`${t('GLOBAL.TECHNICIAN')}:  ${fullNameOf(technician)}`}</Text>
        <Text type="TEXT_L6" role="heading" customStyle={styles.heading}>
          {t('CREATE_TICKET_FIRST_STEP.PROBLEM_DESCRIPTION')}
        </Text>
        <Inputs
          id="description"
          type={InputTypes.DESCRIPTION}
          placeholder={t('CREATE_TICKET_FIRST_STEP.DESCRIPTION')}
          autoCapitalize="sentences"
          value={note}
          setValue={setNote}
        />
        <Text type="TEXT_L6" role="heading" customStyle={styles.heading}>
          {t('CREATE_TICKET_FIRST_STEP.SELECT_YOUR_DEVICE')}
        </Text>
        <Text>{t('CREATE_TICKET_FIRST_STEP.SELECT_YOUR_DEVICE_DECRIPTION')}</Text>
        <Inputs
          id="device"
          type={InputTypes.SELECT}
          placeholder={t('CREATE_TICKET_FIRST_STEP.SELECT_DEVICE')}
          value={deviceSelected?.Name}
          onPress={() => openAddNewDeviceTreeDrawer(DeviceEnum.UNKNOWN, true)}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  body: { gap: PADDING.SMALL, padding: PADDING.DEFAULT },
  heading: { marginTop: MARGIN.DEFAULT },
});
