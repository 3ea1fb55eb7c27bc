import { createReducer, makeActionCreator } from '../../core/store/createReducer';

/** The registration form. It lives in memory only, but for what `requestedCode` keeps. */
export interface ArdenixState {
  firstName: string;
  lastName: string;
  /** A filled one puts the code screen into registration mode. */
  username: string;
  password: string;
  confirmPassword: string;
  phone: string;
  email: string;
  redirectUrl: string;
  /**
   * Whether the service has taken the person, so that only the steps behind it are left. "unclear": it has got the code
   * and said neither yes nor no.
   */
  signUp: 'open' | 'unclear' | 'done';
}

const initialState: ArdenixState = {
  firstName: '',
  lastName: '',
  username: '',
  password: '',
  confirmPassword: '',
  phone: '',
  email: '',
  redirectUrl: '',
  signUp: 'open',
};

/** What outlives the end of the application while the code is awaited: no password. */
export type BegunRegistration = Pick<
  ArdenixState,
  'firstName' | 'lastName' | 'username' | 'phone' | 'email' | 'redirectUrl'
>;

export interface ArdenixActions {
  SET_FIRSTNAME: { firstName: string };
  SET_LASTNAME: { lastName: string };
  SET_USERNAME: { username: string };
  SET_PASSWORD: { password: string };
  SET_CONFIRM_PASSWORD: { confirmPassword: string };
  SET_PHONE: { phone: string };
  SET_EMAIL: { email: string };
  SET_REDIRECT_URL: { redirectUrl: string };
  SET_SIGN_UP: Pick<ArdenixState, 'signUp'>;
  RESUME_REGISTRATION: { begun: BegunRegistration };
  FORGET_PASSWORD: object;
  SET_INITIAL_STATE: object;
  CLEAR_REGISTRATION_INFO: object;
}

const action = makeActionCreator<ArdenixActions>();

export const registerFirstname = action('SET_FIRSTNAME', 'firstName');
export const registerLastname = action('SET_LASTNAME', 'lastName');
export const registerUsername = action('SET_USERNAME', 'username');
export const registerPassword = action('SET_PASSWORD', 'password');
export const registerConfirmPassword = action('SET_CONFIRM_PASSWORD', 'confirmPassword');
export const registerPhone = action('SET_PHONE', 'phone');
export const registerEmail = action('SET_EMAIL', 'email');
export const registerRedirectURL = action('SET_REDIRECT_URL', 'redirectUrl');
export const setSignUp = action('SET_SIGN_UP', 'signUp');
export const resumeRegistration = action('RESUME_REGISTRATION', 'begun');
/** Nobody needs it once the person is registered. */
export const forgetPassword = action('FORGET_PASSWORD');
/** Both empty the form. */
export const setInitialState = action('SET_INITIAL_STATE');
export const clearRegistrationInfo = action('CLEAR_REGISTRATION_INFO');

const setting =
  (field: keyof ArdenixState) =>
  (state: ArdenixState, action: Partial<ArdenixState>): ArdenixState => ({
    ...state,
    [field]: action[field],
  });

const emptyForm = (): ArdenixState => initialState;

export const ardenixReducer = createReducer<ArdenixState, ArdenixActions>(initialState)({
  SET_FIRSTNAME: setting('firstName'),
  SET_LASTNAME: setting('lastName'),
  // Under another name the person is a new one to the service.
  SET_USERNAME: (state, { username }) => ({
    ...state,
    username,
    signUp: username === state.username ? state.signUp : 'open',
  }),
  SET_PASSWORD: setting('password'),
  SET_CONFIRM_PASSWORD: setting('confirmPassword'),
  SET_PHONE: setting('phone'),
  SET_EMAIL: setting('email'),
  SET_REDIRECT_URL: setting('redirectUrl'),
  SET_SIGN_UP: setting('signUp'),
  RESUME_REGISTRATION: (_, { begun }) => ({ ...initialState, ...begun }),
  FORGET_PASSWORD: (state) => ({ ...state, password: '', confirmPassword: '' }),
  SET_INITIAL_STATE: emptyForm,
  CLEAR_REGISTRATION_INFO: emptyForm,
});
