import { followSent } from '../app/core/sent/resumeSent';
import { developerToggles } from '../app/core/store/featuresReducer';
import { getProfileRI } from '../app/risk-intelligence/shared/getProfileRI';
import { callNativeDialerRI } from '../app/safety/panic/callNativeDialerRI';
import { callForHelp } from '../app/safety/sos/sendSOS';
import { getEmergencyNumbersByCountryCode } from '../app/safety/sos/sosService';
import { phone } from './phone';
import { startApp } from './startApp';

const paths = { sos: 'POST /api/sos', panic: 'PUT /beacon/1/users/_myself' } as const;
type Kind = keyof typeof paths;

/** Sam, whose phone takes its time to encipher what it writes down. */
export const startCaller = async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  app.dispatch(developerToggles.toggleRIPanicNumber(false));
  await app.dispatch(getEmergencyNumbersByCountryCode({ countryCode: 'FR', country: 'France' }));
  followSent();
  phone.secretsMs = 40;
  const dialog = () => app.getState().modalReducer.uiModalConfig;
  return {
    ...app,
    dialog,
    press: (place: number) => dialog().listButtons?.[place]?.onPressButton?.(),
    call: (kind: Kind) => app.dispatch(kind === 'sos' ? callForHelp('112') : callNativeDialerRI('112')),
    calls: (kind: Kind) => app.requests(paths[kind]),
  };
};

export type Caller = Awaited<ReturnType<typeof startCaller>>;
