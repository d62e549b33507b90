// Which telephone numbers and codes are valid, by the kind of record.

export const KEYPAD_CODE_LENGTH = { min: 4, max: 8 };
export const TAG_CODE_LENGTH = { min: 8, max: 24 };

const hasLength = ({ length }: string, { min, max }: typeof TAG_CODE_LENGTH) => length >= min && length <= max;

export const checkPhone = (phone = '') => /^\+\d{6,}$/.test(phone);
export const checkKeypadCode = (code = '') => /^\d*$/.test(code) && hasLength(code, KEYPAD_CODE_LENGTH);
export const checkTagCode = (code = '') => /^[\dA-Fa-f]*$/.test(code) && hasLength(code, TAG_CODE_LENGTH);
export const checkToneCode = (code = '') => /^\d+#$/.test(code);
/** The code that calls a unit from the panel's keypad */
export const checkCallCode = (code = '') => /^\d{1,8}$/.test(code);
