const { mkdir, writeFile } = require('node:fs/promises');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');
const { HYL_ADDRESS, hylCertificate } = require('./hylCertificate');

/** The address of a QIRO KEY or a gateway on its own Wi-Fi, for plain HTTP. */
const EQUIPMENT = '192.168.1.10';

const configuration = (...entries) =>
  `<?xml version="1.0" encoding="utf-8"?>\n<network-security-config>\n${entries.join('\n')}\n</network-security-config>\n`;

// Android's lint, which runs in release builds, requires `includeSubdomains` even for an IP address.
const domain = (host) => `<domain includeSubdomains="false">${host}</domain>`;

const cleartextByDefault = (isPermitted) => `  <base-config cleartextTrafficPermitted="${isPermitted}" />`;

const cleartextTo = (host) => `  <domain-config cleartextTrafficPermitted="true">${domain(host)}</domain-config>`;

const HYL_TRUST = `  <domain-config cleartextTrafficPermitted="false">
    ${domain(HYL_ADDRESS)}
    <trust-anchors><certificates src="@raw/hyl_certificate" /></trust-anchors>
  </domain-config>`;

/**
 * The configuration of each Android source set. Development builds allow plain HTTP to any machine, as any may serve
 * their bundle.
 */
const configurations = () => {
  const { EXPO_PUBLIC_SETTINGS: settings, EXPO_PUBLIC_WORLD: world } = process.env;
  const hosts = new Set([EQUIPMENT, ...(world && !settings ? [new URL(world).hostname] : [])]);
  const trust = hylCertificate() ? [HYL_TRUST] : [];
  const development = configuration(cleartextByDefault(true), ...trust);
  return {
    main: configuration(cleartextByDefault(false), ...[...hosts].map(cleartextTo), ...trust),
    debug: development,
    debugOptimized: development,
  };
};

// Android allows plain HTTP only to the equipment, and to the simulated world if the app is built for one. It trusts
// the certificate of the HYL gateways only at their fixed address.
module.exports = (config) => {
  config = withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config';
    return project;
  });
  return withDangerousMod(config, [
    'android',
    async (project) => {
      for (const [sourceSet, text] of Object.entries(configurations())) {
        const folder = join(project.modRequest.platformProjectRoot, 'app/src', sourceSet, 'res/xml');
        await mkdir(folder, { recursive: true });
        await writeFile(join(folder, 'network_security_config.xml'), text);
      }
      const certificate = hylCertificate();
      if (certificate) {
        const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/raw');
        await mkdir(folder, { recursive: true });
        await writeFile(join(folder, 'hyl_certificate.pem'), certificate.toString());
      }
      return project;
    },
  ]);
};
