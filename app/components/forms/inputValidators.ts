/**
 * Letters and digits are the ASCII ones, and a text counts as it was typed: no trimming.
 */
const localPart = "[A-Za-z0-9!#$%&'*+\\\\/=?^_{}~`|-]+";
const email = new RegExp(`^${localPart}(\\.${localPart})*@[A-Za-z0-9][\\w-]*\\.[\\w\\\\.-]*\\w$`);

export const IsValidEmail = (text: string): boolean => email.test(text);

export const IsValidFollowUpPhone = (text: string): boolean => text.length > 9;

export const containsLowercaseChar = (text: string): boolean => /[a-z]/.test(text);
export const containsUppercaseChar = (text: string): boolean => /[A-Z]/.test(text);
export const containsNumberChar = (text: string): boolean => /[0-9]/.test(text);
/** A blank and a letter with an accent are special, too. */
export const containsSpecialChar = (text: string): boolean => /[^A-Za-z0-9]/.test(text);

export const uniqueCharCount = (text?: string | null): number => new Set(text ?? '').size;

/** Whether a password differs from the user name in more than its letter case. */
export const notUserName = (password?: string, userName?: string): boolean =>
  !!password && !!userName && password.toLowerCase() !== userName.toLowerCase();

export const matchTelephonyIDPatternString = (): RegExp => /([0-9]{9})/g;
