import { globalBaseUrls } from '../../core/config/HostUrl';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { HiddenWebView } from '../portal/HiddenWebView';
import { setRedirectUrl } from '../state/ardenixReducer';
import { readReturnUrl } from './readReturnUrl';

/**
 * A member of the community registers with the return address that the account portal makes. Its page is opened out of
 * sight until it has led to the sign-in.
 */
export const ArdenixReturnUrlWebView = () => {
  const dispatch = useAppDispatch();
  const isMissing = useAppSelector((state) => !state.ardenixReducer.redirectUrl);
  if (!isMissing || !featureManager.IsArdenixApp) return null;
  return (
    <HiddenWebView
      testID="returnUrlWebView"
      address={globalBaseUrls.currentArdenixLoginEnvironment}
      onNavigation={({ url }) => {
        const returnUrl = readReturnUrl(url);
        if (returnUrl) dispatch(setRedirectUrl(returnUrl));
      }}
    />
  );
};
