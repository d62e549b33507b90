// A board stores its password as a number; the app shows it with leading zeros.

export const leadingZeros = (password: number | null | undefined, size: number) =>
  password == null ? undefined : String(password).padStart(size, '0');

export const isValidPassword = (text: string, size: number) => text.length === size && /^[0-9]+$/.test(text);
