import type { Installation, SiteRequest } from '../../domain/records/installations';

export type Place = Pick<Installation, 'name' | 'description' | 'address' | 'latitude' | 'longitude' | 'timezone'>;

export const toSiteRequest = ({
  name,
  description = '',
  address = '',
  latitude = 0,
  longitude = 0,
  timezone = '',
}: Place): SiteRequest => ({
  Name: name,
  Description: description,
  Address: address,
  Latitude: latitude,
  Longitude: longitude,
  Timezone: timezone,
});
