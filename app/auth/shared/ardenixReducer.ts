import { createReducer, makeActionCreator } from '../../core/store/createReducer';

/** The registration form. It lives in memory only. */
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
};

type Form = [
  firstName: string,
  lastName: string,
  username: string,
  password: string,
  confirmPassword: string,
  phone: string,
  email: string,
  redirectUrl: string,
];

const fields = Object.keys(initialState);
const creatorOf = (type: string, field: keyof ArdenixState) => makeActionCreator<[text: string]>(type, field);

export const setFirstname = creatorOf('SET_FIRSTNAME', 'firstName');
export const setLastname = creatorOf('SET_LASTNAME', 'lastName');
export const setUsername = creatorOf('SET_USERNAME', 'username');
export const setPassword = creatorOf('SET_PASSWORD', 'password');
export const setConfirmPassword = creatorOf('SET_CONFIRM_PASSWORD', 'confirmPassword');
export const setPhone = creatorOf('SET_PHONE', 'phone');
export const setEmail = creatorOf('SET_EMAIL', 'email');
export const setRedirectUrl = creatorOf('SET_REDIRECT_URL', 'redirectUrl');
/** Both empty the form, whatever they carry. */
export const setInitialState = makeActionCreator<Form>('SET_INITIAL_STATE', ...fields);
export const clearUserRegistration = makeActionCreator<Form>('CLEAR_REGISTRATION_INFO', ...fields);

const setting =
  (field: keyof ArdenixState) =>
  (state: ArdenixState, action: Partial<ArdenixState>): ArdenixState => ({
    ...state,
    [field]: action[field],
  });

const emptyForm = (): ArdenixState => initialState;

export const ardenixReducer = createReducer(initialState, {
  SET_FIRSTNAME: setting('firstName'),
  SET_LASTNAME: setting('lastName'),
  SET_USERNAME: setting('username'),
  SET_PASSWORD: setting('password'),
  SET_CONFIRM_PASSWORD: setting('confirmPassword'),
  SET_PHONE: setting('phone'),
  SET_EMAIL: setting('email'),
  SET_REDIRECT_URL: setting('redirectUrl'),
  SET_INITIAL_STATE: emptyForm,
  CLEAR_REGISTRATION_INFO: emptyForm,
});
