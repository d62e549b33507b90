// The development server finds lazily loaded parts of a bundle only inside this folder, but most sources lie outside
// it.
process.env.EXPO_NO_METRO_LAZY = '1';

module.exports = require('../metro.config').configure(__dirname);
