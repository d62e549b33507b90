/*
 * Draws a pressable card for one person, with an optional subtitle and link, and a badge if the
 * installation is shared. It renders nothing unless the caller both asks for it and has a title to
 * show. The badge depends on installationHelper.isShared, which gets the user, the installation
 * and isTechnician from the role provider.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import type { Installation } from '../../../domain/records/installations';
import type { UserInfo } from '../../../domain/records/people';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonLink, CircleIcon, COLORS, Icon, ItemCard, PADDING, Text } from '../../../ui';
import { installationHelper } from '../relations';

interface UserCardProps {
  /**
   * Next to a subtitle it is set in TEXT_L11 and the subtitle in TEXT_B2, the style that the title
   * has when it stands alone.
   */
  title?: string;
  subtitle?: string;
  /**
   * Off by default, so a caller that leaves it out gets no card.
   */
  showUserCardBanner?: boolean;
  /**
   * Takes away the press handler of the card and the forward arrow, but leaves the link as it is.
   */
  disabled?: boolean;
  onPressCard?: () => void;
  selectedInstallation: Installation;
  userInfo?: UserInfo;
  /**
   * Without a text there is no link, even if onLinkPress is given.
   */
  linkText?: string;
  onLinkPress?: () => void;
}

/** Who is behind an installation: its owner, its customer or its technician. */
export const UserCard = memo(
  ({
    title,
    subtitle,
    showUserCardBanner = false,
    disabled = false,
    onPressCard,
    selectedInstallation,
    userInfo,
    linkText,
    onLinkPress,
  }: UserCardProps) => {
    // Both hooks come before the early return, since React needs the same hooks in the same order
    // on every render.
    const { t } = useTranslation();
    const { isTechnician } = useRoleProvider();
    // A technician may know nothing of the owner yet.
    if (!showUserCardBanner || !title) return null;

    // The double negations below turn an empty string into false. React Native does not accept a
    // bare string inside a View, whereas false renders nothing.
    return (
      <ItemCard onPress={disabled ? undefined : onPressCard}>
        <View style={styles.row}>
          <CircleIcon name="user" size="big" color="black" backgroundColor={COLORS.LIGHT_BLUE_2} style={styles.icon} />
          <View style={styles.texts}>
            <Text type={subtitle ? 'TEXT_L11' : 'TEXT_B2'}>{title}</Text>
            {!!subtitle && <Text type="TEXT_B2">{subtitle}</Text>}
            {!!linkText && <ButtonLink variant="secondary" text={linkText} onPress={onLinkPress} />}
          </View>
          {installationHelper.isShared(userInfo, selectedInstallation, isTechnician) && (
            <View style={styles.pill}>
              <Icon name="share" size="small" color="bluette" />
              <Text type="TEXT_L10" customStyle={styles.shared}>
                {t('USER_CARD.SHARED')}
              </Text>
            </View>
          )}
          {!disabled && <Icon name="forward" color="black" />}
        </View>
      </ItemCard>
    );
  },
);
UserCard.displayName = 'UserCard';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 36, height: 36 },
  texts: { flex: 1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING.SMALL / 2,
    paddingVertical: 2,
    paddingHorizontal: 10,
    borderRadius: 20,
    backgroundColor: COLORS.LIGHT_BLUE_2,
  },
  shared: { color: COLORS.BLUETTE },
});
