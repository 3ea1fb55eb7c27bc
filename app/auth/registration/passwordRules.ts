import {
  containsLowercaseChar,
  containsNumberChar,
  containsSpecialChar,
  containsUppercaseChar,
  notUserName,
  uniqueCharCount,
} from '../../components/forms/inputValidators';
import { featureManager } from '../../core/store/featureManager';
import { formatString } from '../../core/utils/formatString';
import { localeStrings } from '../../localization/localeStrings';

interface PasswordRule {
  id: string;
  text: string;
  isMet: boolean;
}

/** What the travellers' organisations want beside the rest. */
const travellersRules = (password: string, username: string, minLength?: number): PasswordRule[] => [
  ...(minLength
    ? [
        {
          id: 'MinLength',
          text: formatString(localeStrings.minPasswordLength, minLength),
          isMet: password.length >= minLength,
        },
      ]
    : []),
  { id: 'NotUserName', text: localeStrings.notAUserName, isMet: notUserName(password, username) },
];

/** What a new password must have, and what of it the typed one has. */
export const passwordRules = (password: string, username: string, minLength?: number): PasswordRule[] => [
  ...(featureManager.IsVynApp ? travellersRules(password, username.trim(), minLength) : []),
  { id: 'Chars', text: localeStrings.passwordCharRequirement, isMet: uniqueCharCount(password) >= 5 },
  { id: 'Number', text: localeStrings.passwordNumbersRequirement, isMet: containsNumberChar(password) },
  {
    id: 'Lowercase',
    text: localeStrings.passwordLowercaseRequirement,
    isMet: containsLowercaseChar(password),
  },
  {
    id: 'Uppercase',
    text: localeStrings.passwordUpppercaseRequirement,
    isMet: containsUppercaseChar(password),
  },
  { id: 'Special', text: localeStrings.passwordSpecialCharRequirement, isMet: containsSpecialChar(password) },
];
