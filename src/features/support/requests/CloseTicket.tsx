/*
 * Takes a closing note and asks for confirmation before anything is closed. The button of the
 * screen only opens a bottom sheet. The button in the sheet passes the note to the function from
 * `useCloseTicket`, which is bound to the ticket in the route params, and the link beside it
 * dismisses the sheet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonFooter,
  ButtonText,
  COLORS,
  GenericDrawer,
  Inputs,
  InputTypes,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
  useBottomSheet,
} from '../../../ui';
import type { TicketsStackProps } from '../routes';
import { useCloseTicket } from './useCloseTicket';

/**
 * Holds just the message of the sheet. The buttons go to `open` as its sticky footer, because they
 * need the note and the `close` of the screen.
 */
const CloseTicketDrawer = () => {
  const { t } = useTranslation();

  return (
    <GenericDrawer
      circleIcon={{ name: 'warning-icon', color: 'white', backgroundColor: COLORS.YELLOW_NORMAL }}
      title={t('CLOSE_TICKET.TITLE')}
      description={t('CLOSE_TICKET.DESCRIPTION')}
    />
  );
};

/** Either party closes a request, with a note on what was done. */
export const CloseTicket = ({ navigation, route }: TicketsStackProps<TicketsStackScreen.CLOSE_TICKET>) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const closeTicket = useCloseTicket(route.params.ticket);
  const [note, setNote] = useState('');

  // The sheet is built at the press, so its button captures the note as it is at that moment. An
  // empty note is passed on as well, since neither button depends on it.
  const askToConfirm = () =>
    open({
      id: BOTTOM_SHEET_ID.CLOSE_TICKET,
      content: <CloseTicketDrawer />,
      stickyFooter: (
        <ButtonFooter link={{ text: t('GLOBAL.CANCEL'), onPress: close }}>
          <ButtonText leftIcon="delete" onPress={() => closeTicket(note)}>
            {t('CLOSE_TICKET.BUTTON')}
          </ButtonText>
        </ButtonFooter>
      ),
    });

  return (
    <ScreenContainer
      header={<SimpleHeader title={t('CLOSE_TICKET.TITLE')} onBackPress={navigation.goBack} hasBottomBorder />}
      stickyFooter={
        <ButtonFooter>
          <ButtonText leftIcon="delete" onPress={askToConfirm}>
            {t('CLOSE_TICKET.BUTTON')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <View style={styles.body}>
        <Text>{t('CLOSE_TICKET.DESCRIPTION')}</Text>
        <Inputs
          type={InputTypes.DESCRIPTION}
          placeholder={t('CLOSE_TICKET.INPUT')}
          autoCapitalize="sentences"
          value={note}
          setValue={setNote}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ body: { gap: 20, padding: PADDING.DEFAULT } });
