import { Text } from 'react-native';

import { SignInPage } from '../kit/SignInPage';
import { signInStyles } from '../kit/signInStyles';
import { VersionView } from '../kit/VersionView';

/** The entry of brands whose sign-in isn't built yet. */
export const SignInMissingScreen = () => (
  <SignInPage footer={<VersionView />}>
    <Text style={signInStyles.instruction}>
      Signing in is not part of this version yet. It comes with a later one.
    </Text>
  </SignInPage>
);
