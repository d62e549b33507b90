const { X509Certificate } = require('node:crypto');

/** Where an HYL gateway answers on its own Wi-Fi, in HTTPS */
const HYL_ADDRESS = '192.168.9.1';

/** The certificate that the deployment's settings name, if any. A text that is none stops the build. */
const hylCertificate = () => {
  const pem = JSON.parse(process.env.EXPO_PUBLIC_SETTINGS || '{}').hylCertificate;
  return pem ? new X509Certificate(pem) : undefined;
};

module.exports = { HYL_ADDRESS, hylCertificate };
