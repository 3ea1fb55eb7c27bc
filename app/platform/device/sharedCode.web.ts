// Sets the loader that is called here.
import 'expo';

interface Bundles {
  __loadBundleAsync?: (path: string) => Promise<void>;
  /** Asked before every `import()`, see scripts/importOnDemand.js. */
  loadSharedCode?: () => Promise<void> | undefined;
}

const bundles = globalThis as Bundles;

/**
 * Parts that come on demand share some code. The export would load it before anything shows; instead its
 * address stands in the page (see scripts/exportWeb.ts), and it comes with the first of them.
 */
const comesOnDemand = (): void => {
  const address = document.querySelector('link[data-shared-code]')?.getAttribute('href');
  if (!address) return;
  let isThere = false;
  bundles.loadSharedCode = () =>
    isThere
      ? undefined
      : bundles.__loadBundleAsync?.(address).then(() => {
          isThere = true;
        });
};

export const sharedCode = { comesOnDemand };
