// Gives this folder to the shared Metro configuration, which sets up the bundling.
module.exports = require('../../metro.config').configure(__dirname);
