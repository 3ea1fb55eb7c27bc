import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { nothing } from '../../core/utils/readers';
import { identityClient } from '../identity/identityClient';

interface Device {
  /** 1 an e-mail address, 2 a phone. */
  deviceType: 1 | 2;
  deviceAddress: string;
  returnUrl: string;
}

interface SignUpRequest extends Device {
  username: string;
  password: string;
  firstName: string;
  lastName: string;
  verificationCode: string;
}

/** The service wants these, too; the form asks for neither. */
const captcha = 'string';
const accessPin = 'string';

/** Registers new people with the identity service. */
export const SignupApiService = {
  userUniqueness: (request: { username: string; returnUrl: string }) =>
    identityClient().post(RelativePathUrl.ValidateUsername, nothing, { ...request, captcha, accessPin }),
  deviceVerification: (request: Device) =>
    identityClient().post(RelativePathUrl.SendVerificationCode, nothing, { ...request, accessPin }),
  signUp: (request: SignUpRequest) =>
    identityClient().post(RelativePathUrl.Signup, nothing, { ...request, accessPin }),
};
