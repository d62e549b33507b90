/*
 * Wraps UserDetail in a padded View that grows with its parent. The person's data comes in
 * `userDetail`, while the role, contact and request text are separate props.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { PADDING } from '../../ui';
import { UserDetail, type UserDetailProps } from './UserDetail';

interface TemplateUserInfoDetailProps
  extends ViewProps,
    Pick<UserDetailProps, 'roleUser' | 'contact' | 'requestStatus' | 'requestText'> {
  /**
   * Its `requestStatus` wins over the separate prop unless it is undefined: `false` here and
   * `true` there gives `false`, because `??` does not skip false.
   */
  userDetail?: Pick<UserDetailProps, 'fullName' | 'mail' | 'phone' | 'requestStatus' | 'id'>;
}

/** The content of a screen about one person, including its margins. */
export const TemplateUserInfoDetail = ({
  userDetail,
  roleUser,
  contact,
  requestStatus,
  requestText,
  style,
  ...others
}: TemplateUserInfoDetailProps) => (
  <View {...others} style={[styles.body, style]}>
    <UserDetail
      {...userDetail}
      roleUser={roleUser}
      contact={contact}
      requestStatus={userDetail?.requestStatus ?? requestStatus}
      requestText={requestText}
    />
  </View>
);

const styles = StyleSheet.create({
  body: { flexGrow: 1, paddingHorizontal: PADDING.DEFAULT, paddingVertical: PADDING.SMALL },
});
