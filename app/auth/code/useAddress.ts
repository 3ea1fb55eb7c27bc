/*
 * Keeps the phone and e-mail texts in one state and derives the address to use from them.
 */
import { useState } from 'react';

import { IsValidEmail, IsValidPhone } from '../../components/forms/inputValidators';
import { useAppSelector } from '../../core/store/useAppSelector';

/** A phone number or an e-mail address: typing one of them empties the other. */
export const useAddress = (given: { phone?: string; email?: string }) => {
  const dialCode = useAppSelector((state) => state.countryCodeReducer.dialCode);
  const [{ phone, email }, setTexts] = useState({ phone: given.phone ?? '', email: given.email ?? '' });
  // While a typed e-mail isn't valid yet, phone is empty and address is the dial code alone, so
  // check isValid before using it.
  const isByEmail = IsValidEmail(email);
  return {
    phone,
    email,
    isByEmail,
    isValid: isByEmail || IsValidPhone(phone),
    address: isByEmail ? email : dialCode + phone,
    setPhone: (text: string) => setTexts({ phone: text, email: '' }),
    setEmail: (text: string) => setTexts({ phone: '', email: text }),
  };
};
