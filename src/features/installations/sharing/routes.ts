/*
 * Declares which params each sharing screen must receive, for use by the navigator and by the
 * screens' props.
 */
import type { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import type { FeatureStackProps, OnBehalf } from '../../../app/navigation/routeParams';
import type { RemoteSlotQuota } from '../../../domain/records/devices';
import type { FinalUser } from '../../../domain/records/people';

/** `deviceId` is the gateway that is shared. */
type SharingParams = OnBehalf & { deviceId: number };

/** A final user, or the signed-in user for their own remote devices */
export type QuotaHolder = Pick<FinalUser, 'id' | 'firstName' | 'lastName' | 'email'>;

/**
 * This must stay a type alias: React Navigation's param lists need an index signature, which
 * TypeScript infers for an alias but not for an interface.
 */
export type ShareDeviceStackParams = {
  [ShareDeviceScreen.SHARE_DEVICE_TO_USER]: SharingParams;
  [ShareDeviceScreen.ENABLED_FINAL_USER]: SharingParams;
  [ShareDeviceScreen.FINAL_USER_DETAIL]: SharingParams & { user: FinalUser };
  [ShareDeviceScreen.SHARED_DEVICE_LIST_TO_FINAL_USER]: SharingParams & { user: QuotaHolder };
  /**
   * `licenses` is the quota as last fetched by the device list; it is the starting choice and the
   * lower limit for a new one.
   */
  [ShareDeviceScreen.MANAGE_LICENSES]: SharingParams & { user: QuotaHolder; licenses: RemoteSlotQuota };
};

export type ShareDeviceStackProps<Screen extends ShareDeviceScreen> = FeatureStackProps<ShareDeviceStackParams, Screen>;
