/*
 * Turns the place fields of an installation into a request for the cloud, with empty texts and
 * zero coordinates where values are missing.
 */
import type { Installation, SiteRequest } from '../../domain/records/installations';

export type Place = Pick<Installation, 'name' | 'description' | 'address' | 'latitude' | 'longitude' | 'timezone'>;

export const toSiteRequest = ({
  name,
  description = '',
  address = '',
  latitude,
  longitude,
  timezone = '',
}: Place): SiteRequest => ({
  Name: name,
  Description: description,
  Address: address,
  Latitude: latitude ?? 0,
  Longitude: longitude ?? 0,
  Timezone: timezone,
});
