/*
 * Builds the starting values of the installation form, either from a stored installation or from
 * defaults for a new one.
 */
import type { Installation } from '../../../domain/records/installations';
import { i18n } from '../../../i18n/i18n';
import type { Place } from '../../../operations/installations/siteRequest';
import { TIMEZONES } from '../../../ui';

/**
 * Read once when the module loads, so a change of zone while the app runs is not noticed.
 */
const phoneTimezone = Intl.DateTimeFormat().resolvedOptions().timeZone;

/** The phone's time zone, because a technician adds an installation while on site. */
export const DEFAULT_TIMEZONE = TIMEZONES.includes(phoneTimezone) ? phoneTimezone : 'Europe/Rome';

/**
 * Copies only the fields that the form edits; the identifier and the rest of the record stay
 * behind.
 */
export const formOf = ({ name, description, address, latitude, longitude, timezone }: Installation): Place => ({
  name,
  description,
  address,
  latitude,
  longitude,
  timezone,
});

/**
 * The date in the title tells apart installations that keep their default name. Coordinates are
 * left out until an address is chosen.
 */
export const newInstallationForm = (isLocal?: boolean): Place => {
  const date = new Date().toLocaleString(undefined, {
    day: 'numeric',
    month: 'numeric',
    year: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  });
  return {
    name: i18n.t(isLocal ? 'NEW_DEVICE.LOCAL_INSTALLATION_TITLE' : 'NEW_DEVICE.INSTALLATION_TITLE', { date }),
    description: i18n.t('NEW_DEVICE.INSTALLATION_DESCRIPTION', { date }),
    address: '',
    timezone: DEFAULT_TIMEZONE,
  };
};
