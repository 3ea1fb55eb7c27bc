const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when the bundle is read: the start only pays for what it shows.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});
config.transformer.asyncRequireModulePath = path.join(__dirname, 'scripts/importOnDemand.js');
// Folders of the project that are no part of the application.
const outside = ['dist', 'android', 'services', 'e2e', 'test-results', 'bench'].map(
  (folder) => new RegExp(`^${path.join(__dirname, folder).replaceAll('\\', '\\\\')}[\\\\/].*`),
);
config.resolver.blockList = outside;

// Libraries drag these along for what the application doesn't do: animated lists, and addresses for its screens
// (`linking` of the navigation container is off). They would be a tenth of what a start loads.
const unused = [
  /react-native-web\/.*\/Animated(Flat|Section)List\.js$/,
  /@react-navigation\/core\/.*\/(getStateFromPath|getPathFromState|getActionFromState|validatePathConfig)\.js$/,
  /@react-navigation\/elements\/.*\/HeaderSearchBar\.js$/,
];
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  return unused.some((pattern) => pattern.test(found.filePath)) ? { type: 'empty' } : found;
};

module.exports = config;
