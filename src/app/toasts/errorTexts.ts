import { CLOUD_OUT_OF_REACH } from '../../api/httpError';
import { getKeyFromTransmitterTypeValue } from '../../domain/boardUsers/transmitterHelpers';
import type { ServiceErrorDescription } from '../../domain/records/devices';
import { i18n, type Translated, verbatim } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';

export type ErrorCode = number | string;

interface ErrorText {
  id: ErrorCode;
  name: Translated;
  description: Translated;
}

// The texts of these codes mention a username. The replacements mention the e-mail address instead.
const TEXT_OF: Partial<Record<ErrorCode, ErrorCode>> = { 1001: 1005, 1003: 1004 };

const describe = (
  serviceErrors: ServiceErrorDescription[],
  code: ErrorCode,
  message?: string,
  position?: number,
  transmitterType?: number,
) => {
  // Some screens pass on only the code.
  const reason = code === CLOUD_OUT_OF_REACH.code ? CLOUD_OUT_OF_REACH.message : message;
  const messageKey = `GLOBAL.ERRORS_MESSAGE.${reason}`;
  if (reason && i18n.exists(messageKey)) return i18n.t(messageKey);

  const codeKey = `GLOBAL.ERRORS.${code}`;
  if (i18n.exists(codeKey)) {
    if (position == null && transmitterType == null) {
      return i18n.t(`GLOBAL.ERRORS.${TEXT_OF[code] ?? code}` as TranslationKey);
    }
    // The cloud may send both values, but the text may use only one of them.
    return i18n.t(codeKey, {
      // Positions are shown from 1.
      position: position == null ? undefined : position + 1,
      type: transmitterType == null ? undefined : getKeyFromTransmitterTypeValue(transmitterType),
    });
  }

  const serviceError = serviceErrors.find(({ id }) => String(id) === String(code));
  return verbatim(serviceError?.description ?? message ?? i18n.t('GENERIC_ERROR_DRAWER.DESCRIPTION'));
};

/** The text that the user sees for a failure of the cloud or of a device. */
export const translateError = (
  serviceErrors: ServiceErrorDescription[],
  code: ErrorCode = 'default',
  message?: string,
  position?: number,
  transmitterType?: number,
): ErrorText => ({
  id: code,
  name: i18n.t('GLOBAL.STATUS_ERROR'),
  // The code 0 means "No error", which is no reason for a failure.
  description: describe(serviceErrors, Number(code) === 0 ? 'default' : code, message, position, transmitterType),
});
