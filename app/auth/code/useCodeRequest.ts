import { useState } from 'react';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { IsValidEmail } from '../../components/forms/inputValidators';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { useAppSelector } from '../../core/store/useAppSelector';
import { readPhoneNumber } from '../../core/utils/readPhoneNumber';

/** What is typed. One of them is empty: typing in its field empties the other. */
export interface AddressTexts {
  phone: string;
  email: string;
}

/** The address as the services take it; nothing for one that can't be right. */
const readAddress = async ({ phone, email }: AddressTexts, dialCode: string): Promise<string | undefined> => {
  if (email) return IsValidEmail(email) ? email : undefined;
  const number = await readPhoneNumber(phone, dialCode);
  return number && number.dialCode + number.digits;
};

interface NoReply {
  kind: 'noReply';
}

/**
 * Has a code sent to the typed address, and keeps what came of it until the person has read it. Nothing covers the page
 * meanwhile: a person who has waited too long can go back.
 */
export const useCodeRequest = <Answer extends { kind: string }>(
  texts: AddressTexts,
  request: (address: string) => Promise<Answer | NoReply>,
) => {
  const isOffline = useIsOffline();
  const dialCode = useAppSelector((state) => state.countryCodeReducer.dialCode);
  const [answer, setAnswer] = useState<Answer | NoReply>();
  const [sentTo, setSentTo] = useState('');
  const [wrongText, setWrongText] = useState<string>();
  const text = texts.phone || texts.email;
  const [send, isBusy] = useSingleRun(async () => {
    if (!text) return;
    // In a browser the rules of phone numbers come by the network, too: without it no number is called wrong.
    if (isOffline) {
      setAnswer({ kind: 'noReply' });
      return;
    }
    const address = await readAddress(texts, dialCode);
    setWrongText(address ? undefined : text);
    if (!address) return;
    setSentTo(address);
    setAnswer(await request(address));
  });
  return {
    send,
    isBusy,
    canSend: text !== '',
    isWrong: text !== '' && text === wrongText,
    isByEmail: texts.email !== '',
    /** As it was read: with the dial code of the country that was chosen. */
    sentTo,
    answer,
    forgetAnswer: () => setAnswer(undefined),
  };
};
