import { useEffect, useState } from 'react';

import { globalBaseUrls } from '../../core/config/HostUrl';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { HiddenWebView } from '../portal/HiddenWebView';
import { JS } from '../portal/pageScripts';
import { onlyInPortals } from '../portal/portalPages';
import { registerRedirectURL } from '../state/ardenixReducer';
import { readReturnUrl } from './readReturnUrl';

/** A page that hasn't come by then is asked for anew. */
const longestMs = 20_000;

/**
 * A member of the community registers with the return address that the account portal makes. Its page is opened out of
 * sight until it has led to the sign-in.
 */
export const ArdenixReturnUrlWebView = () => {
  const dispatch = useAppDispatch();
  const isMissing =
    useAppSelector((state) => !state.ardenixReducer.redirectUrl) && featureManager.IsArdenixApp;
  const [tries, setTries] = useState(0);
  useEffect(() => {
    if (!isMissing) return undefined;
    const timer = setInterval(() => setTries((count) => count + 1), longestMs);
    return () => clearInterval(timer);
  }, [isMissing]);
  if (!isMissing) return null;
  return (
    <HiddenWebView
      key={tries}
      automationId="returnUrlWebView"
      address={globalBaseUrls.currentArdenixLoginEnvironment}
      // A page that still knows somebody doesn't lead there.
      loadScript={onlyInPortals(JS.signOutFromSelfReg())}
      onNavigation={({ url }) => {
        const returnUrl = readReturnUrl(url);
        if (returnUrl) dispatch(registerRedirectURL(returnUrl));
      }}
    />
  );
};
