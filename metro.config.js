const { getDefaultConfig } = require('expo/metro-config');

const TWICE_PACKED = /^@(sentry|posthog)\/core(\/|$)/;

/** The configuration of an app in this folder or below it. */
const configure = (projectFolder) => {
  const config = getDefaultConfig(projectFolder);
  const { getTransformOptions } = config.transformer;

  // A module's code runs when it is first used, so the start does not grow with the number of screens.
  config.transformer.getTransformOptions = async (...request) => {
    const options = await getTransformOptions(...request);
    return { ...options, transform: { ...options.transform, inlineRequires: true } };
  };
  // These two come as CommonJS and as ES modules, and a phone would run both.
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(TWICE_PACKED.test(name) ? { ...context, isESMImport: true } : context, name, platform);
  // These are written into the code as Metro transforms it, and its cache would keep those of an earlier build.
  config.cacheVersion += [process.env.EXPO_PUBLIC_SETTINGS, process.env.EXPO_PUBLIC_WORLD].join('');
  config.watchFolders = [__dirname];
  return config;
};

module.exports = Object.assign(configure(__dirname), { configure });
