import { VersionView } from '../kit/SignInFooter';
import { SignInPage } from '../kit/SignInPage';

const text = 'Signing in is not part of this version yet. It comes with a later one.';

/** The entry of brands whose sign-in isn't built yet. */
export const SignInMissingScreen = () => (
  <SignInPage instruction={{ id: 'txtSignInMissing', text }} footer={<VersionView />} />
);
