const { getDefaultConfig } = require('expo/metro-config');

const TWICE_PACKED = /^@(sentry|posthog)\/core(\/|$)/;

/** The configuration of an app in this folder or below it. */
const configure = (projectFolder) => {
  const config = getDefaultConfig(projectFolder);
  const { getTransformOptions } = config.transformer;

  // A module is loaded when its code is first used, so the app's start does not slow down with the number of screens.
  config.transformer.getTransformOptions = async (...request) => {
    const options = await getTransformOptions(...request);
    return { ...options, transform: { ...options.transform, inlineRequires: true } };
  };
  // These packages contain a CommonJS and an ES module version. Without this rule, a phone's bundle would contain both.
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(TWICE_PACKED.test(name) ? { ...context, isESMImport: true } : context, name, platform);
  // Metro writes these variables into the code and caches the result. They are part of the cache's key, so that a
  // changed variable takes effect.
  config.cacheVersion += [process.env.EXPO_PUBLIC_SETTINGS, process.env.EXPO_PUBLIC_WORLD].join('');
  config.watchFolders = [__dirname];
  return config;
};

module.exports = Object.assign(configure(__dirname), { configure });
