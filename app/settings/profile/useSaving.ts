import { useEffect, useRef, useState } from 'react';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { showToast } from '../../components/toast/toasts';
import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { storedFlag } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import type { ContactProfile } from '../types';
import { type FieldProblems, readPhones, readRefusal } from './fieldProblems';
import { updateProfilePageData } from './profileService';
import { isValidDetailsEntered, withoutBegunDevices } from './profileValidation';
import type { LoadedPage } from './useProfilePage';

const failureText = (status?: number): string =>
  status === undefined
    ? `${localeStrings.profileUpdateFailure}.`
    : `${localeStrings.profileUpdateFailure} (${status}).`;

/** Whether the next start offers the profile again. */
export const rememberRegistration = (isInProgress: boolean): Promise<boolean> =>
  attempt('PROFILE: registration', () =>
    storedFlag.write(StorageKeys.IS_REGISTRATION_IN_PROGRESS, isInProgress),
  );

/** The contact that is in the form; none when the form has gone. */
const useShown = (contact?: ContactProfile) => {
  const shown = useRef<ContactProfile>(undefined);
  useEffect(() => {
    shown.current = contact;
    return () => {
      shown.current = undefined;
    };
  }, [contact]);
  return shown;
};

/** Sends the contact, and says what stands against it. */
export const useSaving = (
  { navigation, fromScreen }: ScreenProps<'EditProfile'>,
  contact?: ContactProfile,
) => {
  const dispatch = useAppDispatch();
  const shown = useShown(contact);
  const [refusals, setRefusals] = useState(0);
  const [isIncomplete, setIsIncomplete] = useState(false);
  const [problems, setProblems] = useState<FieldProblems>();
  const [hasFailed, setHasFailed] = useState(false);
  const [isSending, setIsSending] = useState(false);

  const leave = async (saved: ContactProfile): Promise<void> => {
    showToast('success', localeStrings.profileSuccessfullyUpdated);
    await rememberRegistration(false);
    // After a slow answer the person may have gone, or typed on.
    if (shown.current !== saved) return;
    if (fromScreen === Constants.REGISTRATION_SCREEN) navigation.navigate(screenNames.ArdenixRegisterSuccess);
    else navigation.goBack();
  };
  const refuse = (contact: ContactProfile, texts: FieldProblems['texts']): void => {
    setProblems({ contact, texts });
    setRefusals((times) => times + 1);
  };
  const [save] = useSingleRun(async ({ form, stored, contact }: LoadedPage) => {
    const { timeZones, languages } = currentStore.getState().ProfileManagementReducer;
    const isComplete = isValidDetailsEntered({ ...form, timeZones, languages }, contact);
    const phones = await readPhones(contact, form.devices, stored);
    setIsIncomplete(!isComplete);
    if (!isComplete || Object.keys(phones.texts).length > 0) return refuse(contact, phones.texts);
    setIsSending(true);
    // Saving it is what completes a registration.
    const filled = { ...withoutBegunDevices(phones.contact, form.devices), registrationIncomplete: false };
    const reply = await dispatch(updateProfilePageData(filled));
    setIsSending(false);
    if (reply.fate === 'taken') return leave(contact);
    const { texts, rest } = readRefusal(reply.fate === 'refused' && reply.words, form);
    setHasFailed(true);
    refuse(contact, texts);
    return showToast('error', `${failureText(reply.status)} ${rest}`.trim());
  });
  return { save, isSending, hasFailed, refusals, isIncomplete, problems };
};
