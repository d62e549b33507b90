// While it is being worked on, parts of a bundle that come later are only found inside this folder.
process.env.EXPO_NO_METRO_LAZY = '1';

module.exports = require('../metro.config').configure(__dirname);
