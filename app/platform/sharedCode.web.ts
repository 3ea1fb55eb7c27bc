// Sets the loader that is extended here.
import 'expo';

type LoadBundle = (path: string) => Promise<void>;

const bundles = globalThis as unknown as { __loadBundleAsync?: LoadBundle };

/**
 * Screens that come on demand share some code. The export would load it before anything shows; its address
 * stands in the page instead, and it comes with the first screen that is fetched.
 */
const loadWithFirstScreen = (): void => {
  const address = document.querySelector('link[data-shared-code]')?.getAttribute('href');
  const loadBundle = bundles.__loadBundleAsync;
  if (!address || !loadBundle) return;
  bundles.__loadBundleAsync = async (path) => {
    // A failed fetch is forgotten by `loadBundle` itself, so the next screen tries again.
    await loadBundle(address);
    await loadBundle(path);
  };
};

export const sharedCode = { loadWithFirstScreen };
