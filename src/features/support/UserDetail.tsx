/*
 * Shows a person's portrait, name, role, status pills and contact lines. Props passed directly
 * win, and `contact` fills the gaps. Two independent values decide the pills: `requestStatus`
 * brings the one for a support request, while `id` marks a final user, who gets the one for an
 * invitation and no phone line. Nothing is fetched or stored here.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { fullNameOf } from '../../domain/people';
import type { Contact } from '../../domain/records/people';
import { useTranslation } from '../../i18n/i18n';
import { COLORS, CopyText, Icon, PADDING, Text } from '../../ui';
import { ColoredButtonShareRequestStatus } from './ColoredButtonShareRequestStatus';
import { ColoredButtonSupportRequestStatus } from './ColoredButtonSupportRequestStatus';
import { Portrait } from './Portrait';
import { requestPill } from './requestState';

/**
 * The `id` of ViewProps is left out because here it identifies a person. It is destructured by
 * name, so it never reaches the View.
 */
export interface UserDetailProps extends Omit<ViewProps, 'id'> {
  /**
   * Only undefined falls back to `contact`: an empty text counts as passed and leaves the heading
   * blank.
   */
  fullName?: string;
  mail?: string;
  phone?: string;
  /**
   * Brings the line with the role, which is left out when this is undefined. A contact or a final
   * user gets the client icon whatever the role is.
   */
  roleUser?: 'owner' | 'installator';
  /** The `flagClosed` of a support request. Undefined for no status pill */
  requestStatus?: boolean;
  /**
   * Replaces the words of the request pill, not its variant, and shows only if `requestStatus` is
   * defined.
   */
  requestText?: string;
  /** Provides the name, e-mail and phone number that are not passed as props. */
  contact?: Pick<Contact, 'firstName' | 'lastName' | 'email' | 'phone' | 'remoteuserId'>;
  /** The identifier of a final user; the text "null" while the invitation is not accepted */
  id?: string;
}

/** The panel that shows one person. */
export const UserDetail = ({
  contact,
  fullName = fullNameOf(contact),
  mail = contact?.email,
  phone = contact?.phone,
  roleUser,
  requestStatus,
  requestText,
  id,
  style,
  ...others
}: UserDetailProps) => {
  const { t } = useTranslation();
  const isFinalUser = id !== undefined;
  // Computed even for an undefined status, which gives the pending pill, so the render has to test
  // `requestStatus` itself. The test is against undefined because false is a real value: it means
  // pending.
  const pill = requestPill(t, requestStatus);

  return (
    <View {...others} style={[styles.panel, style]}>
      <Portrait icon={roleUser === 'owner' || contact || isFinalUser ? 'client' : 'technician'} />
      <Text type="TEXT_H4" role="heading" customStyle={styles.centred}>
        {fullName}
      </Text>
      {roleUser && <Text>{t(roleUser === 'installator' ? 'GLOBAL.TECHNICIAN' : 'GLOBAL.OWNER')}</Text>}
      {requestStatus !== undefined && (
        <ColoredButtonSupportRequestStatus
          variant={pill.variant}
          text={requestText ?? pill.text}
          textType="TEXT_L8"
          style={styles.pill}
        />
      )}
      {isFinalUser && (
        <ColoredButtonShareRequestStatus
          variant={id === 'null' ? 'progress' : 'accepted'}
          text={t(id === 'null' ? 'ENABLED_FINAL_USERS.STATE_PENDING' : 'ENABLED_FINAL_USERS.STATE_ACCEPTED')}
          style={styles.pill}
        />
      )}
      <View style={styles.lines}>
        {!!mail && <CopyText text={mail} style={styles.line} />}
        {!!phone && !isFinalUser && <CopyText text={phone} style={styles.line} />}
      </View>
      {!!contact?.remoteuserId && (
        <View style={styles.account}>
          <Icon name="connessa" size="small" color="black" />
          <Text>QIROConnect</Text>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {
    minWidth: '90%',
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: PADDING.SMALL,
    padding: PADDING.DEFAULT,
    borderRadius: 16,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  centred: { maxWidth: '100%', textAlign: 'center' },
  pill: { alignSelf: 'center' },
  lines: { alignSelf: 'stretch', alignItems: 'center' },
  line: { maxWidth: '100%' },
  account: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
});
