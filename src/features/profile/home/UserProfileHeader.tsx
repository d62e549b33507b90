/*
 * Draws the top of the profile: a coloured band with the back button, and over its lower edge the
 * portrait, name and copyable details. All data comes in as props, and nothing is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { fullNameOf } from '../../../domain/people';
import type { UserInfo } from '../../../domain/records/people';
import { ButtonIcon, COLORS, CopyText, PADDING, Text } from '../../../ui';
import { Portrait } from '../../support/Portrait';

interface UserProfileDetailProps {
  fullName: string;
  mail?: string;
  technicianCode?: string;
  /**
   * Decides only the portrait: "installator" gives the technician picture, "owner" the client one.
   */
  roleUser?: 'installator' | 'owner';
}

const UserProfileDetail = ({ fullName, mail, technicianCode, roleUser = 'installator' }: UserProfileDetailProps) => (
  <View style={styles.person}>
    <Portrait icon={roleUser === 'installator' ? 'technician' : 'client'} />
    <Text type="TEXT_H6" role="heading" numberOfLines={2} customStyle={styles.name}>
      {fullName}
    </Text>
    {!!mail && <CopyText text={mail} iconCopyColor="gray" style={styles.line} />}
    {!!technicianCode && <CopyText text={technicianCode} iconCopyColor="gray" style={styles.line} />}
  </View>
);

interface UserProfileHeaderProps {
  /**
   * May be undefined. The name is then an empty string, and the mail and code lines are left out.
   */
  userInfo?: UserInfo;
  isTechnician: boolean;
  onBackPress: () => void;
}

/**
 * The full name is built only when there is a first name; without one the header shows no name,
 * even if other parts of it are known. The minimum height is 280 for a technician and 260 for
 * others.
 */
export const UserProfileHeader = ({ userInfo, isTechnician, onBackPress }: UserProfileHeaderProps) => (
  <View style={[styles.header, { minHeight: isTechnician ? 280 : 260 }]}>
    <View style={styles.band}>
      <ButtonIcon iconName="arrow-left" onPress={onBackPress} />
    </View>
    <UserProfileDetail
      roleUser={isTechnician ? 'installator' : 'owner'}
      fullName={userInfo?.firstName ? fullNameOf(userInfo) : ''}
      mail={userInfo?.email}
      technicianCode={userInfo?.technicianCode}
    />
  </View>
);

/**
 * The negative margin of 55 pulls the person block up into the band of height 106, so it begins 51
 * below the top. Change the two together. The minimum height of the name keeps its place while the
 * name is empty.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: COLORS.WHITE },
  band: {
    height: 106,
    paddingTop: PADDING.CONNECTION_STATUS_TOP + 6,
    paddingHorizontal: PADDING.DEFAULT,
    backgroundColor: COLORS.BG_QIRO,
  },
  // This part overlaps the band with the back button: `box-none` lets presses through to the button.
  person: { alignItems: 'center', marginTop: -55, paddingHorizontal: PADDING.DEFAULT, pointerEvents: 'box-none' },
  name: { minHeight: 40, paddingTop: PADDING.SMALL, textAlign: 'center' },
  line: { maxWidth: '100%', minHeight: 36 },
});
