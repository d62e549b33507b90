// Most tests return true for a text that breaks the rule, because input fields use them to show an error. The others
// say that they return true for a valid text.

const password = (length: string) => new RegExp(`^(?=.*[a-z])(?=.*[A-Z])(?=.*\\d)[A-Za-z\\d@!$%&]{${length}}$`);

export const passwordRegex = password('8,64');
export const passwordMax8Regex = password('8');

const breaks = (rule: RegExp) => (text: string) => !rule.test(text);

export const testEmail = breaks(/^[\w.%+-]+@[A-Za-z\d.-]+\.[A-Za-z]{2,}$/);
export const testUsername = breaks(/^[\w.@-]{5,64}$/);
export const testOnlyLetters = breaks(/^[A-Za-z]+$/);
export const testOnlyNumbersWithCommaOrDot = breaks(/^[\d.,]+$/);
export const testOnlyNumbersWithDot = breaks(/^[\d.]+$/);
export const testOnlyNumbers = breaks(/^\d+$/);
export const testLettersAndNumbers = breaks(/^[A-Za-z\d]+$/);
export const testNotNumberOrPlus = breaks(/^[\d+]*$/);

/** Leaves out what a phone number can't hold, such as the spaces of a pasted one. */
export const phoneSignsOf = (text: string) => text.replace(/[^\d+]/g, '');

export const nonEmojiRegex = /^[\w\s@.,!?'"#%^&*()+\-=[\]{};:\\|<>/]*$/;
/** Refuses accented letters, too. */
export const testNonEmojiText = breaks(nonEmojiRegex);

const keeps = (rule: RegExp) => (text: string) => rule.test(text);

/** True for a phone number */
export const testPhoneNumber = keeps(/^[\d+-]{5,20}$/);

/** True for a text that is long enough */
export const testMin8Characters = (text: string) => text.length >= 8;

/** True for a moment in UTC such as 2024-05-10T07:05:00.000Z */
export const testDate = keeps(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/);

export const dateAndTimeFromRuleRegex = /^\d{4}-\d\d-\d\dT([01]?\d|2[0-3]):[0-5]\d$/;
/** True for the date of an access rule, such as 2024-05-10T7:05 */
export const testDateAndTimeFromVYKACRule = keeps(dateAndTimeFromRuleRegex);

/** True for an IPv4 address */
export const isValidIP = (text: string) => {
  const numbers = text.split('.');
  return (
    numbers.length === 4 &&
    numbers.every((number) => /^\d{1,3}$/.test(number) && Number(number) <= 255) &&
    !text.startsWith('0')
  );
};
