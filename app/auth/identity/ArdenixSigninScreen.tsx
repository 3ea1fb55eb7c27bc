import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { RoundCheckbox } from '../../components/buttons/Toggle';
import { renderAlertPopup } from '../../components/dialogs/renderPopup';
import { useIsHere } from '../../components/screen/useIsHere';
import { Margin } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { AppConfig } from '../../core/config/AppConfig';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { useSurvival } from '../../core/navigation/useSurvival';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { SignInProblem } from '../api/problemOf';
import { Entry } from '../kit/Entry';
import { ProblemDialog } from '../kit/ProblemDialog';
import { SignInFooter } from '../kit/SignInFooter';
import { SignInCard, SignInPage } from '../kit/SignInPage';
import { goHome } from '../shared/goHome';
import { setUsername } from '../shared/loginReducer';
import { setInitialState } from '../state/ardenixReducer';
import { citizenSignIn } from './citizenSignIn';

/** Begins with the name of the last visit, if the person wanted it kept; what they type meanwhile counts. */
const useName = (given = '') => {
  const [username, changeUsername] = useState(given);
  const [isRemembered, remember] = useState(false);
  useEffect(() => {
    void attempt('LOGIN', async () => {
      const name = await keyValueStorage.get(StorageKeys.CURRENT_USERNAME);
      if (!name) return;
      changeUsername((typed) => typed || name);
      remember(true);
    });
  }, []);
  return { username, changeUsername, isRemembered, remember };
};

const useSignIn = (props: ScreenProps<'ArdenixSignin'>) => {
  const dispatch = useAppDispatch();
  const isHere = useIsHere();
  const { username, changeUsername, isRemembered, remember } = useName(props.username);
  const [password, changePassword] = useState(props.password ?? '');
  const [problem, setProblem] = useState<SignInProblem>();
  useSurvival(props, { username, password });
  const [submit, isBusy] = useSingleRun(async () => {
    const name = username.trim();
    if (!name || !password) return;
    dispatch(setUsername(name));
    await attempt('LOGIN', () => keyValueStorage.set(StorageKeys.CURRENT_USERNAME, isRemembered ? name : ''));
    const outcome = await dispatch(citizenSignIn({ username: name, password }, isHere)).catch(
      () => 'failed' as const,
    );
    if (outcome === 'signedIn') return dispatch(goHome());
    return outcome === 'left' ? undefined : setProblem(outcome);
  });
  const isFilled = Boolean(username.trim() && password);
  const form = { username, changeUsername, password, changePassword, isRemembered, remember, isFilled };
  return { ...form, submit, isBusy, problem, forgetProblem: () => setProblem(undefined) };
};

type Form = ReturnType<typeof useSignIn>;

/** The words flip the box, too. For a screen reader the box has them as its name. */
const RememberMe = ({ isRemembered, remember }: Pick<Form, 'isRemembered' | 'remember'>) => (
  <Pressable
    {...testProperties('btnRememberMe', true)}
    focusable={false}
    style={styles.remember}
    onPress={() => remember(!isRemembered)}
  >
    <RoundCheckbox
      id="chkRememberMe"
      label={localeStrings.rememberMeText}
      value={isRemembered}
      onPress={remember}
    />
    <Text kind="detail" id="txtRememberMe" style={styles.besideBox}>
      {localeStrings.rememberMeText}
    </Text>
  </Pressable>
);

const Fields = (form: Form) => (
  <SignInCard>
    <Entry
      automationId="Username"
      labelId="txtUsernameLabel"
      label={`${localeStrings.usernameText}*`}
      value={form.username}
      placeholder={localeStrings.enterUsernameText}
      autoCorrect={false}
      onChangeText={form.changeUsername}
      onSubmitEditing={form.submit}
    />
    <View style={styles.gap} />
    <Entry
      automationId="Password"
      labelId="txtPasswordLabel"
      label={`${localeStrings.passwordText}*`}
      value={form.password}
      placeholder={localeStrings.enterPasswordText}
      secureTextEntry
      autoCorrect={false}
      onChangeText={form.changePassword}
      onSubmitEditing={form.submit}
    />
    <View style={styles.gap} />
    <RememberMe {...form} />
  </SignInCard>
);

/** For developers: members of the community sign in without the portal's page. */
export const ArdenixSigninScreen = (props: ScreenProps<'ArdenixSignin'>) => {
  const { navigation } = props;
  const dispatch = useAppDispatch();
  const form = useSignIn(props);
  const register = () => {
    dispatch(setInitialState());
    navigation.navigate(screenNames.ArdenixRegistration);
  };
  const openDeveloperMenu = () => {
    if (AppConfig.DevBuild) navigation.navigate(screenNames.DevelopmentMenu);
  };
  const { accountNotFoundTitle, accountNotFoundDescription, accountNotFoundBtnTxt } = localeStrings;
  return (
    <SignInPage
      instruction={{ id: 'txtEnterUsernamePassword', text: localeStrings.enterUsernameAndPassword }}
      onBackPress={navigation.goBack}
      onTapLogo={openDeveloperMenu}
      footer={<SignInFooter navigation={navigation} automationId="SignIn" />}
    >
      <Fields {...form} />
      <View style={styles.register}>
        <Text kind="detail" id="txtNotAUser">
          {localeStrings.notAUserText}
        </Text>
        <Text kind="link" id="lnkRegister" onPress={register}>
          {localeStrings.registerText}
        </Text>
      </View>
      <Button
        automationId="Login"
        text={localeStrings.nextText}
        isDisabled={!form.isFilled}
        isBusy={form.isBusy}
        handlePress={form.submit}
      />
      {renderAlertPopup(
        form.problem === 'refused',
        accountNotFoundTitle,
        accountNotFoundDescription,
        form.forgetProblem,
        accountNotFoundBtnTxt,
      )}
      <ProblemDialog problem={form.problem} onClose={form.forgetProblem} />
    </SignInPage>
  );
};

const styles = StyleSheet.create({
  gap: { height: Margin.Medium },
  remember: { flexDirection: 'row', alignItems: 'center' },
  besideBox: { marginStart: Margin.Regular },
  register: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: Margin.Tiny,
    marginTop: Margin.Medium,
  },
});
