module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Jest runs without the engine's module loader, so a test's import() becomes a require.
    env: {
      test: { plugins: ['dynamic-import-node'] },
    },
  };
};
