import { useState } from 'react';

import { useLoaded } from '../../core/known/useLoaded';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useSurvival } from '../../core/navigation/useSurvival';
import { currentStore } from '../../core/store/currentStore';
import { useAppDispatch } from '../../core/store/useAppSelector';
import type { ContactProfile, ContactProfileForm } from '../types';
import { setDefaultValueToContact } from './changeContact';
import { loadProfilePage } from './profileService';

export interface LoadedPage {
  form: ContactProfileForm;
  /** As the portal has it. */
  stored: ContactProfile;
  contact: ContactProfile;
}

const readLoadedPage = (typed?: ContactProfile): LoadedPage | undefined => {
  const { profilePageFields: form, profilePageFieldValues: stored } =
    currentStore.getState().ProfileManagementReducer;
  if (Array.isArray(form) || Array.isArray(stored)) return undefined;
  return { form, stored, contact: typed ?? setDefaultValueToContact(stored, form.general) };
};

/** The portal's form with the person's contact in it. What is typed outlives a screen that covers it. */
export const useProfilePage = (props: ScreenProps<'EditProfile'>) => {
  const dispatch = useAppDispatch();
  const [edited, setEdited] = useState(() => props.contact && readLoadedPage(props.contact));
  // Only what has come fresh from the portal is edited: an old record would go over a newer one.
  const { value, load, loadAgain } = useLoaded(
    async () => edited ?? ((await dispatch(loadProfilePage())) ? readLoadedPage() : undefined),
  );
  const page = edited ?? value;
  useSurvival(props, { contact: edited?.contact });
  const change = (edit: (profile: ContactProfile) => ContactProfile): void =>
    setEdited((current = value) => current && { ...current, contact: edit(current.contact) });
  return { page: { value: page, load }, loadAgain, change };
};
