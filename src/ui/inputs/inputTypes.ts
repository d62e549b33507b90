/** The controls that a form field can draw. */
export const InputTypes = {
  DEFAULT: 'default',
  NUMBER: 'number',
  PASSWORD: 'password',
  SEARCH: 'search',
  DATE: 'date',
  SELECT: 'select',
  DESCRIPTION: 'description',
  /** Only the label and the supporting texts */
  COLOR_PICKER: 'colorPicker',
  PHONE_NUMBER: 'phoneNumber',
  PASSWORD_CONFIRM: 'passwordConfirm',
  TZLIST: 'timezone',
} as const;

export type InputTypes = (typeof InputTypes)[keyof typeof InputTypes];
