// What `import()` becomes in the bundles: the usual way, once the code that such parts share is there.
const load = require('expo/internal/async-require-module');

const importOnDemand = (moduleID, paths, name) => {
  const shared = globalThis.loadSharedCode?.();
  if (!shared) return load(moduleID, paths, name);
  // Both come at once; the part runs when what it shares is there.
  load.prefetch(moduleID, paths, name);
  return shared.then(() => load(moduleID, paths, name));
};

module.exports = Object.assign(importOnDemand, load);
