const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when the bundle is read: the start only pays for what it shows.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});
// Folders of the project that are no part of the application.
const outside = ['dist', 'android', 'services', 'e2e', 'test-results', 'bench'].map(
  (folder) => new RegExp(`^${path.join(__dirname, folder).replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')}[\\\\/].*`),
);
config.resolver.blockList = outside;

module.exports = config;
