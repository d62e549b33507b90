import type { FailedTaskOperation } from '../../../domain/records/tasks';
import { i18n, keyOr } from '../../../i18n/i18n';

/** Why a task has failed. Some of the texts name the type or the position of the board user. */
export const failureTextOf = ({
  errorCode,
  errorParams,
}: Pick<FailedTaskOperation, 'errorCode' | 'errorParams'> = {}) => {
  const key = `GLOBAL.ERRORS.${errorCode}`;
  if (!i18n.exists(key)) return i18n.t('GLOBAL.ERRORS.default');
  const { type, position } = errorParams ?? {};
  return i18n.t(key, { position, type: type && i18n.t(keyOr(`GLOBAL.BOARDUSERS.${type}`, 'GLOBAL.BOARDUSERS.-1')) });
};
