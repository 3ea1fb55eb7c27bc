// What `import()` becomes in the bundles: the usual way, once the code that such parts share is there.
const load = require('expo/internal/async-require-module');

const importOnDemand = (moduleID, paths, name) => {
  const shared = globalThis.loadSharedCode?.();
  return shared ? shared.then(() => load(moduleID, paths, name)) : load(moduleID, paths, name);
};

module.exports = Object.assign(importOnDemand, load);
