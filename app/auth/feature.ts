import type { Feature } from '../core/app/Feature';
import { ardenixReducer } from './shared/ardenixReducer';
import { countryCodeReducer } from './shared/countryCodeReducer';
import { loginReducer } from './shared/loginReducer';
import { selectAccountReducer } from './shared/selectAccountReducer';
import { vynReducer } from './shared/vynReducer';

const reducers = { ardenixReducer, countryCodeReducer, loginReducer, selectAccountReducer, vynReducer };

export const authFeature: Feature<typeof reducers> = {
  reducers,
};
