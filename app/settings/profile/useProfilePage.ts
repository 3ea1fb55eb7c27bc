import { useEffect, useEffectEvent, useState } from 'react';

import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useSurvival } from '../../core/navigation/useSurvival';
import { currentStore } from '../../core/store/currentStore';
import type { AppDispatch } from '../../core/store/types';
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

/** Only what has come fresh from the portal is edited: an old record would go over a newer one. */
const fetchPage = async (dispatch: AppDispatch): Promise<LoadedPage | 'failed'> =>
  ((await dispatch(loadProfilePage())) && readLoadedPage()) || 'failed';

/** The portal's form with the person's contact in it. What is typed outlives a screen that covers it. */
export const useProfilePage = (props: ScreenProps<'EditProfile'>) => {
  const dispatch = useAppDispatch();
  const [page, setPage] = useState(
    (): LoadedPage | 'failed' | undefined => props.contact && readLoadedPage(props.contact),
  );
  const load = () => fetchPage(dispatch).then(setPage, () => setPage('failed'));
  const begin = useEffectEvent(() => {
    if (!page) void load();
  });
  useEffect(() => begin(), []);
  const loaded = typeof page === 'object' ? page : undefined;
  useSurvival(props, { contact: loaded?.contact });
  const change = (edit: (profile: ContactProfile) => ContactProfile): void =>
    setPage((current) =>
      typeof current === 'object' ? { ...current, contact: edit(current.contact) } : current,
    );
  return { loaded, hasFailed: page === 'failed', load, change };
};
