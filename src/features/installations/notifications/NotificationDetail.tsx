/*
 * Shows one notice: its title, its date if it has one, and its text as a small HTML page. The
 * notice arrives whole in the route parameters, so nothing is fetched or looked up here. Two ways
 * lead back: the footer button marks the notice as read in the store first, while the close icon
 * just leaves.
 */
import { Linking, StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsActions } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { HtmlView } from '../../../platform/htmlView';
import {
  ButtonText,
  COLORS,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  PADDING,
  PRIMARY_FONT,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';

// The page declares no viewport, so the phone shows it at less than half its size.
const STYLE = `
  body { margin: 0; font-family: ${PRIMARY_FONT[400]}, sans-serif; font-size: 40px; line-height: 1.3; overflow-wrap: break-word }
  img { max-width: 100%; height: auto }
`;

/**
 * The text is placed in the body as markup, not escaped, since notices contain HTML tags. A notice
 * without text gives an empty body instead of the word "undefined".
 */
const pageOf = (text = '') => `<html><head><style>${STYLE}</style></head><body>${text}</body></html>`;

/** A notice counts as read once the user says so, not by being opened. */
export const NotificationDetail = ({ navigation, route }: MainStackProps<MainStackScreen.NOTIFICATION_DETAIL>) => {
  // These values date from the moment of navigation; a later change in the store does not reach
  // them.
  const { notificationId, title, text, startAt, read } = route.params.notification;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { genericErrorToast } = useHelperToast();

  const confirm = () => {
    // A notice that was already read is not dispatched again.
    if (!read) dispatch(installationsActions.setNotificationRead(notificationId));
    navigation.goBack();
  };

  // A link pressed in the page is handed to the system. If no app can open the address the promise
  // rejects, and the user gets the general error toast.
  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader rightItems={{ icon: 'close', onRightButtonPress: navigation.goBack }} />}
      stickyFooter={
        <ButtonText onPress={confirm} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
          {t('GLOBAL.OK_UNDERSTOOD')}
        </ButtonText>
      }
    >
      <View style={styles.notice}>
        <Text type="TEXT_H2" role="heading">
          {title}
        </Text>
        {startAt && <Text customStyle={styles.date}>{t('DATE_FORMAT.DATE_STRING_MONTH', { date: startAt })}</Text>}
        <HtmlView
          html={pageOf(text)}
          onLinkPress={(address) => Linking.openURL(address).catch(genericErrorToast)}
          style={styles.text}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  notice: { flex: 1, paddingTop: PADDING.SMALL, paddingHorizontal: PADDING.DEFAULT },
  date: { marginTop: PADDING.SMALL / 2, color: COLORS.PRIMARY_DARK_BLUE_4 },
  text: { marginTop: PADDING.DEFAULT },
});
