/*
 * Lets the owner set the start and end of the access period and send the request. The dates, the
 * sending and the navigation after it belong to `useSendRequest`, which receives the props of the
 * screen; this component binds them to two controlled date fields. A confirmed start goes through
 * `moveStart`, which may push the end along, whereas a confirmed end is stored directly.
 */
import { StyleSheet, View } from 'react-native';
import type { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, PADDING, ProgressHeader, ScreenContainer, Text } from '../../../ui';
import type { TicketsStackProps } from '../routes';
import { DatePickerTypes, Datepicker } from './Datepicker';
import { useSendRequest } from './useSendRequest';

/** An owner says when the technician may work on the installation, and sends the request. */
export const CreateTicketSecondStep = (screen: TicketsStackProps<TicketsStackScreen.CREATE_TICKET_SECOND_STEP>) => {
  const { t } = useTranslation();
  // `openedAt` is the lower limit of the start, and `start` that of the end. With a start of 10
  // May 09:00, an end turned to 08:00 on the same day is raised to 09:00 by the picker.
  const { openedAt, start, moveStart, end, setEnd, send } = useSendRequest(screen);

  return (
    <ScreenContainer
      header={
        <ProgressHeader
          title={t('CREATE_TICKET_SECOND_STEP.TITLE')}
          step={2}
          totalStep={2}
          onPressBack={screen.navigation.goBack}
          hasAbortButton={false}
        />
      }
      stickyFooter={
        <ButtonFooter>
          <ButtonText onPress={send}>{t('CREATE_TICKET_SECOND_STEP.BUTTON')}</ButtonText>
        </ButtonFooter>
      }
    >
      <View style={styles.body}>
        <Text type="TEXT_L6" role="heading">
          {t('CREATE_TICKET_SECOND_STEP.ACCESS_ASSISTANCE_TIME')}
        </Text>
        <Text>{t('CREATE_TICKET_SECOND_STEP.ACCESS_ASSISTANCE_TIME_DECRIPTION')}</Text>
        <Datepicker
          type={DatePickerTypes.DATETIME}
          placeholder={t('CREATE_TICKET_SECOND_STEP.START_DATE')}
          date={start}
          minimumDate={openedAt}
          onConfirm={moveStart}
        />
        <Datepicker
          type={DatePickerTypes.DATETIME}
          placeholder={t('CREATE_TICKET_SECOND_STEP.END_DATE')}
          date={end}
          minimumDate={start}
          onConfirm={setEnd}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ body: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT } });
