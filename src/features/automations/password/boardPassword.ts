// A board holds its password as a number; people read and type it with all its digits.

export const leadingZeros = (password: number | null | undefined, size: number) =>
  password == null ? undefined : String(password).padStart(size, '0');

export const isValidPassword = (text: string, size: number) => text.length === size && /^[0-9]+$/.test(text);
