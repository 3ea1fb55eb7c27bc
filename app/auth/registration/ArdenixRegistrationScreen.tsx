/*
 * Asks for first and last name and leads on to the choice of username and password. The names live
 * in the store, where later steps find them, while the hook keeps only the note of which field may
 * already show an error. With `IsVynApp` set, the policies must be agreed to as well. Going back
 * drops the names and the requested code.
 */
import { useEffect, useState } from 'react';

import { Button } from '../../components/buttons/Button';
import { navigationRef } from '../../core/navigation/dispatchNavigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { forgetRequestedCode } from '../code/requestedCode';
import { setRedirectUrl } from '../invitation/openInvitationWebLogin';
import { Entry } from '../kit/Entry';
import { SignInCard, SignInPage } from '../kit/SignInPage';
import { clearRegistrationInfo, registerFirstname, registerLastname } from '../state/ardenixReducer';
import { ArdenixReturnUrlWebView } from './ArdenixReturnUrlWebView';
import { openSignIn } from './leaveRegistration';
import { PoliciesAcknowledgement } from './PoliciesAcknowledgement';

/** A name that was typed and taken away again says so at its field. */
const useNames = () => {
  const dispatch = useAppDispatch();
  const { firstName, lastName } = useAppSelector((state) => state.ardenixReducer);
  // Both begin as false, so an untouched empty field shows no error when the screen opens. Typing
  // in a field sets its own flag, `finish` sets both.
  const [isAsked, setIsAsked] = useState({ firstName: false, lastName: false });
  return {
    firstName,
    lastName,
    areThere: Boolean(firstName.trim() && lastName.trim()),
    isFirstNameMissing: isAsked.firstName && !firstName.trim(),
    isLastNameMissing: isAsked.lastName && !lastName.trim(),
    // The text is stored as typed, blanks included; only the checks trim it. " Ann" counts as
    // there, three blanks count as missing.
    changeFirstName: (text: string) => {
      dispatch(registerFirstname(text));
      setIsAsked({ ...isAsked, firstName: true });
    },
    changeLastName: (text: string) => {
      dispatch(registerLastname(text));
      setIsAsked({ ...isAsked, lastName: true });
    },
    /** Blanks at the ends go only now: between two names a person types one, too. */
    finish: () => {
      // Marks both fields, so that one never touched shows its error, too, after an attempt to go
      // on.
      setIsAsked({ firstName: true, lastName: true });
      dispatch(registerFirstname(firstName.trim()));
      dispatch(registerLastname(lastName.trim()));
    },
  };
};

/** The beginning of a registration: who the person is. */
export const ArdenixRegistrationScreen = ({
  navigation,
  hasAgreed = false,
}: ScreenProps<'ArdenixRegistration'>) => {
  const dispatch = useAppDispatch();
  const names = useNames();
  // The tick is written to the route's params with `setParams` and comes back as the `hasAgreed`
  // prop; it has no state of its own here.
  const isTraveller = featureManager.IsVynApp;
  // The agreement counts only where its tick box is shown. With both names there and no tick, a
  // traveller is held back, while anybody else may go on.
  const mayGoOn = names.areThere && (hasAgreed || !isTraveller);
  useEffect(() => {
    if (isTraveller) void attempt('REGISTRATION', () => dispatch(setRedirectUrl()));
  }, [dispatch, isTraveller]);
  // The keyboard's submit key calls this even while the button is disabled, hence the second look
  // at `mayGoOn`. Its value is from the last render, but the trimming in `finish` can't change it,
  // because `areThere` has judged the trimmed names already.
  const next = () => {
    names.finish();
    if (mayGoOn) navigation.navigate(screenNames.ArdenixUserNamePassword);
  };
  // Without a screen to go back to, the sign-in is opened instead. Either way the registration
  // info and the requested code are dropped, so a later start finds the fields empty.
  const goBack = () => {
    if (navigationRef.canGoBack()) navigation.goBack();
    else dispatch(openSignIn());
    dispatch(clearRegistrationInfo());
    void forgetRequestedCode();
  };
  return (
    <SignInPage
      instruction={{ id: 'txtFirstAndLastName', text: localeStrings.whatIsYourName }}
      onBackPress={goBack}
    >
      <SignInCard>
        <Entry
          automationId="FirstName"
          labelId="txtFirstNameLabel"
          label={`${localeStrings.firstName}*`}
          value={names.firstName}
          placeholder={localeStrings.enterFirstName}
          autoCapitalize="words"
          autoCorrect={false}
          error={localeStrings.firstNameRequired}
          isError={names.isFirstNameMissing}
          useIcon
          onChangeText={names.changeFirstName}
          onSubmitEditing={next}
        />
        <Entry
          automationId="LastName"
          labelId="txtLastNameLabel"
          label={`${localeStrings.lastName}*`}
          value={names.lastName}
          placeholder={localeStrings.enterLastName}
          autoCapitalize="words"
          autoCorrect={false}
          error={localeStrings.lastNameRequired}
          isError={names.isLastNameMissing}
          useIcon
          onChangeText={names.changeLastName}
          onSubmitEditing={next}
        />
        {isTraveller && (
          <PoliciesAcknowledgement
            navigation={navigation}
            hasAgreed={hasAgreed}
            onChange={(isTicked) => navigation.setParams({ hasAgreed: isTicked })}
          />
        )}
      </SignInCard>
      <Button automationId="Login" text={localeStrings.nextText} isDisabled={!mayGoOn} handlePress={next} />
      <ArdenixReturnUrlWebView />
    </SignInPage>
  );
};
