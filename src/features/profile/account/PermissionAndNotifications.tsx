/*
 * Shows a switch for the marketing consent and, below it, a legal text with a link. The switch
 * keeps no state: its value comes from `useUserProfile` and a change goes straight to the hook's
 * setter, so there is no button to save. The link's address comes from `useLegalPages` and travels
 * to the web view's screen as a route parameter.
 */
import { StyleSheet, View } from 'react-native';
import { UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, ht, PADDING, ScreenContainer, SimpleHeader, Text, type TextTypes, ToggleSwitch } from '../../../ui';
import { useLegalPages } from '../about/useLegalPages';
import type { UserProfileStackProps } from '../routes';
import { useUserProfile } from './useUserProfile';

interface ToggleCardProps {
  /**
   * Ends up as the switch's `testID`, so whatever looks the switch up by it depends on this text.
   */
  id: string;
  text: string;
  textType?: TextTypes;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

/**
 * The text is a separate element beside the switch, so it is repeated as the switch's label.
 * Without that a screen reader would announce a switch but not what it is for.
 */
const ToggleCard = ({ id, text, textType = 'TEXT_L8', value, onValueChange }: ToggleCardProps) => (
  <View style={styles.card}>
    <Text type={textType} customStyle={styles.text}>
      {text}
    </Text>
    <ToggleSwitch testID={id} aria-label={text} value={value} onValueChange={onValueChange} />
  </View>
);

/** The user's consent to marketing, saved as it is switched. */
export const PermissionAndNotifications = ({
  navigation,
}: UserProfileStackProps<UserProfileStackScreen.PERMISSIONS_AND_NOTIFICATIONS>) => {
  // The whole object is kept besides `t`, because `ht` is given a key to translate and needs the
  // translation for it.
  const translation = useTranslation();
  const { t } = translation;
  const { newsletterSubscriptionValue, setNewsletterSubscription } = useUserProfile();
  const { registeredData } = useLegalPages();

  return (
    <ScreenContainer
      header={<SimpleHeader title={t('NOTIFICATIONS_AND_PERMISSIONS.TITLE')} onBackPress={navigation.goBack} />}
    >
      <View style={styles.body}>
        <Text type="TEXT_B5" role="heading">
          {t('NOTIFICATIONS_AND_PERMISSIONS.PERMISSIONS')}
        </Text>
        <ToggleCard
          id="toggleMarketing"
          text={t('NOTIFICATIONS_AND_PERMISSIONS.MARKETING_PERMISSION')}
          value={newsletterSubscriptionValue}
          onValueChange={setNewsletterSubscription}
        />
        <Text type="TEXT_L14">
          {ht({
            function18n: translation,
            key: 'SIGNUP.TERMS_AND_CONDITION.PROMOTIONAL_PLACEHOLDER',
            type: 'TEXT_L14',
            textToPrepend: '*',
            // `UserProfileWebView` reads the address from `link`, so the name has to be the same
            // in both places.
            onPress: () => navigation.navigate(UserProfileStackScreen.USER_PROFILE_WEB_VIEW, { link: registeredData }),
          })}
        </Text>
      </View>
    </ScreenContainer>
  );
};

/**
 * The text takes the room that the switch leaves, so a long one wraps instead of pushing the
 * switch out of the row.
 */
const styles = StyleSheet.create({
  body: { padding: PADDING.DEFAULT },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: PADDING.DEFAULT,
    marginBottom: 24,
    paddingVertical: 18,
    paddingHorizontal: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  text: { flex: 1, color: COLORS.PRIMARY_DARK_BLUE_6 },
});
