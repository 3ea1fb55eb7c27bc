import { localize } from './languages.js';
import { onSubmit, request, showBrand } from './portal.js';

const returnUrl = new URLSearchParams(location.search).get('ReturnUrl') ?? '';

/** The page serves every portal: the address says which one the person comes from. */
const portal = new URLSearchParams(returnUrl.split('?')[1]).get('namespace') ?? '';
showBrand(portal);

onSubmit(document.querySelector('form'), async ({ username, password }) => {
  const { result } = await request('api/v1/Authenticate', {
    method: 'POST',
    body: { Username: username, Password: password, RememberLogin: false, ReturnUrl: returnUrl },
  });
  // Below this page's own folder: the service may stand behind a longer address.
  location.href = `.${result.redirectUrl}`;
});
localize(document.documentElement);
