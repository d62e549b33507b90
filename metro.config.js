const { getDefaultConfig } = require('expo/metro-config');

/** The configuration of an app in this folder or below it. */
const configure = (projectFolder) => {
  const config = getDefaultConfig(projectFolder);
  const { getTransformOptions } = config.transformer;

  // A module's code runs when it is first used, so the start does not grow with the number of screens.
  config.transformer.getTransformOptions = async (...request) => {
    const options = await getTransformOptions(...request);
    return { ...options, transform: { ...options.transform, inlineRequires: true } };
  };
  config.watchFolders = [__dirname];
  return config;
};

module.exports = Object.assign(configure(__dirname), { configure });
