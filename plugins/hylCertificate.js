const { X509Certificate } = require('node:crypto');

/** The address of an HYL gateway on its own Wi-Fi, for HTTPS. */
const HYL_ADDRESS = '192.168.9.1';

/** The certificate in the deployment's settings, if there is one. An invalid one stops the build. */
const hylCertificate = () => {
  const pem = JSON.parse(process.env.EXPO_PUBLIC_SETTINGS || '{}').hylCertificate;
  return pem ? new X509Certificate(pem) : undefined;
};

module.exports = { HYL_ADDRESS, hylCertificate };
